/** Lets a member turn to the people who run the club. */
export abstract class SecretariatContactService {
  abstract openModal(presentingElement?: HTMLElement): void;
}
