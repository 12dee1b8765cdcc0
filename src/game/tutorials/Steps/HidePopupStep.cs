/*
 * Hides the tutorial popup and completes with the task of HidePopup.
 */
using Talvo.GUI;

namespace Talvo.Tutorials;

public sealed class HidePopupStep : ITutorialStep
{
    public string Name => "Tutorial popup closed";

    public Task PerformAsync() => TutorialPopupController.HidePopup();
}
