/*
 * Hosts a store card by joining its model, controller and display.
 */
namespace Talvo.GUI;

public class StoreItemDisplaySlot : DisplaySlot<StoreItemDisplayModel, StoreItemDisplayController, GUIStoreItemDisplay>;
