using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine.Helpers;

/// <summary>Scales its object with the window's aspect ratio, up to one and a half times.</summary>
public sealed class GUIScaleUpInWideScreen : GUILayoutComponent
{
    private const float MaxAspectScale = 1.5f;

    public float scaleFactor = 1;
    private Vector3 startScale;

    public override void OnGUILayoutChanged() =>
        Transform.LocalScale = startScale * MathF.Min(Manager.GetScreenAspectScale(), MaxAspectScale) * scaleFactor;

    protected override void OnAwake() => startScale = Transform.LocalScale;
}
