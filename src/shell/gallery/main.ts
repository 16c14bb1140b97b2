import { bootstrapApplication } from '@angular/platform-browser';
import { readGallerySetting } from './frame/gallery-settings.service';
import { GalleryComponent } from './frame/gallery.component';
import { galleryConfiguration } from './gallery.providers';

// The toolkit chooses its look when it starts.
const look = readGallerySetting('look', new URLSearchParams(location.search).get('look'));
Object.assign(window, { Ionic: { config: { mode: look === 'ios' ? 'ios' : 'md' } } });

bootstrapApplication(GalleryComponent, galleryConfiguration).catch((error: unknown) => console.error(error));
