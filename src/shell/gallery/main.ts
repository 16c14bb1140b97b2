import { Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';

@Component({ selector: 'qorzone-root', template: '' })
class GalleryComponent {}

bootstrapApplication(GalleryComponent).catch((error: unknown) => console.error(error));
