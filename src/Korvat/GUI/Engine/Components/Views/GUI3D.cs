namespace Korvat.GUIEngine.Components;

/// <summary>A view with 3D content.</summary>
public class GUI3D : GUIBase
{
    public override Task<bool> Show() => Task.FromResult(true);

    public override Task Hide() => Task.CompletedTask;
}
