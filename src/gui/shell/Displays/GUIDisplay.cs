using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>Base class of the views of display widgets.</summary>
public abstract class GUIDisplay : GUIBase
{
    protected GUIDisplay() => IsOnlyComponent = true;

    /// <summary>Raised also when the widget is destroyed together with the view that hosts it, without having been closed.</summary>
    internal Dispatch Destroyed { get; } = new();

    public override Task<bool> Show() => Task.FromResult(true);

    public override Task Hide() => Task.CompletedTask;

    public void SetLocalPosition(Vector3 position) => Transform.LocalPosition = position;

    public void SetLocalScale(Vector3 scale) => Transform.LocalScale = scale;

    public void SetParent(Transform parent) => Transform.SetParent(parent, keepWorldPose: false);

    protected override void OnDestroyed() => Destroyed.Raise();
}
