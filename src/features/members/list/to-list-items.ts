export interface MembersListItem<Model> {
  model: Model;
  isInitiallyVisible: boolean;
}

/** A list of up to so many isn't worth a button that shows the rest. */
const SHORT_LIST = 4;
const SHOWN_OF_LONG_LIST = 3;

export function toListItems<Model>(
  models: readonly Model[],
  isInitiallyVisible: (model: Model) => boolean = () => false,
): MembersListItem<Model>[] {
  const shownCount = models.length > SHORT_LIST ? SHOWN_OF_LONG_LIST : models.length;
  return models.map((model, index) => ({
    model,
    isInitiallyVisible: index < shownCount || isInitiallyVisible(model),
  }));
}
