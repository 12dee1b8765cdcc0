using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>Marks the controller of a screen that has no view yet. The main navigator does not switch to it.</summary>
public interface IClosedScreen;

/// <summary>Base class of the screens that code refers to but that have no view yet. It shows nothing and responds with false at once.</summary>
public abstract class ClosedScreenController<U>(U model) : GUIController<U, GUIScreen>(model), IClosedScreen
    where U : IGUIModel
{
    public override Task<bool> WaitForResponse() => Task.FromResult(false);

    protected override void InitializeEx() { }
}
