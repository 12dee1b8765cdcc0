namespace Korvat.GUIEngine.Components;

/// <summary>Scrolls a 3D camera instead of a GUI object. A vertical drag moves the camera along its parent's z axis.</summary>
public sealed class GUIScroll3D : GUIScrollableComponent
{
    private static readonly ShaderId PivotId = "_V_CW_PivotPoint_Position";

    public Camera Camera3D = null!;

    public override void SetScrollablePosition(Vector3 position)
    {
        var move = position - GetScrollablePosition();
        if (move == Vector3.Zero)
            return;
        _scrollableTransform!.LocalPosition = position;
        Camera3D.Transform.LocalPosition -= new Vector3(move.X, move.Z, move.Y);
        Shader.Globals.Set(PivotId, new Vector4(Camera3D.Transform.Position, 0));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        _scrollableTransform = new SceneObject("ScrollTransform", Transform).Transform;
        _scrollableTransform.LocalPosition = Camera3D.Transform.LocalPosition;
    }
}
