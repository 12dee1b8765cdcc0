namespace Korvat.GUIEngine.Components;

/// <summary>Scales a unit-sized object to twice the window's size.</summary>
public sealed class GUIScaleToFullscreen : GUILayoutComponent
{
    public override void OnGUILayoutChanged() =>
        Transform.LocalScale = new(2 * Manager.GetScreenWidth(safeArea: false), 2 * Manager.GetScreenHeight(safeArea: true), 1);
}
