using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A slot for a widget whose controller is a plain component controller.</summary>
public abstract class DisplaySlotV3<X, U, V> : DisplaySlotBase<X, U, V>
    where X : class, IGUIModel
    where U : GUIBaseComponentController<X, V>
    where V : GUIDisplay;
