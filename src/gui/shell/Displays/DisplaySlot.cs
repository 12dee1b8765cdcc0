namespace Talvo.GUI;

/// <summary>A slot for a display widget, such as a card or a badge.</summary>
public abstract class DisplaySlot<X, U, V> : DisplaySlotBase<X, U, V>
    where X : DisplayModel
    where U : GUIDisplayController<X, V>
    where V : GUIDisplay;
