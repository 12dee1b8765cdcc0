namespace Korvat.GUIEngine.Components;

/// <summary>Moves a box sideways until it is inside the window. One that is too wide is aligned to the right edge.</summary>
public sealed class GUIFitToScreen : GUILayoutComponent
{
    public float Width;

    public override void OnGUILayoutChanged()
    {
        var maxX = (Manager.GetScreenWidth(safeArea: false) - Width) / 2;
        var position = Transform.Position;
        Transform.Position = position with { X = position.X > maxX ? maxX : MathF.Max(position.X, -maxX) };
    }
}
