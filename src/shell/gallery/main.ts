import { bootstrapApplication } from '@angular/platform-browser';
import { GalleryComponent } from './frame/gallery.component';
import { galleryConfiguration } from './gallery.providers';

bootstrapApplication(GalleryComponent, galleryConfiguration).catch((error: unknown) => console.error(error));
