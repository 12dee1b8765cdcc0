using Talvo.GUI;

namespace Talvo.Tutorials;

/// <summary>Replaces the tutorial popup, and does not wait for the player.</summary>
public sealed class ShowPopupStep(TutorialPopupModel model) : ITutorialStep
{
    private Tutorial? _parent;

    public TutorialPopupModel Model => model;

    public string Name => $"Show tutorial popup: {_parent?.ID}";

    public void Init(Tutorial parent) => _parent = parent;

    public Task PerformAsync() => TutorialPopupController.ShowPopup(Model);
}
