namespace Talvo.Tutorials;

/// <summary>Completes the tutorial. The steps after it still run, but a later start does not repeat them.</summary>
public sealed class CompleteStep : ITutorialStep
{
    private Tutorial _parent = null!;

    public string Name => $"Complete {_parent.ID}";

    public void Init(Tutorial parent) => _parent = parent;

    public Task PerformAsync()
    {
        _parent.Complete();
        return Task.CompletedTask;
    }
}
