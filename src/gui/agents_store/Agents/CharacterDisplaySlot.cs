/*
 * Ties the agent card's model, controller and view to a slot.
 */
namespace Talvo.GUI;

public class CharacterDisplaySlot : DisplaySlot<CharacterDisplayModel, CharacterDisplayController, GUICharacterDisplay>;
