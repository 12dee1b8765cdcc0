using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <summary>The controller of a view with 3D content.</summary>
public abstract class GUI3DController<U, T>(U model) : GUIComponentController<U, T>(model)
    where U : IGUIModel
    where T : GUI3D;
