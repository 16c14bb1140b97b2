import { Component } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';

@Component({ selector: 'qorzone-root', template: '' })
class RootComponent {}

bootstrapApplication(RootComponent).catch((error: unknown) => console.error(error));
