using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.Tutorials;

/// <summary>Taps every active button with that name in a view, as the player would.</summary>
public sealed class ClickButtonStep(ClickButtonModel model) : ITutorialStep
{
    public string Name => $"Tap on button: {model.ButtonName}";

    public Task PerformAsync()
    {
        var gui = ServiceLocator.Get<GUIManager>();
        List<GUIButton> buttons = [];
        gui.FindActiveView(model.Type)?.SceneObject.GetAllInChildren(buttons);
        foreach (var button in buttons.Where(button => button.Name == model.ButtonName))
            button.OnTap(gui.GUICamera);
        return Task.CompletedTask;
    }
}
