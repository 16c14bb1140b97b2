import { Observable } from 'rxjs';

export function readAsDataUrl(fileOrBlob: Blob): Observable<string | undefined> {
  return new Observable((subscriber) => {
    const reader = new FileReader();
    reader.onload = () => {
      subscriber.next(typeof reader.result === 'string' ? reader.result : undefined);
      subscriber.complete();
    };
    reader.onerror = () => subscriber.error(reader.error);
    reader.readAsDataURL(fileOrBlob);
    return () => {
      if (reader.readyState === FileReader.LOADING) reader.abort();
    };
  });
}
