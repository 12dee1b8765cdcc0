using System.Numerics;

namespace Talvo.Rendering;

/// <summary>Fits a unit quad to the window through its scale.</summary>
public class QuadScaler : ScreenFitter
{
    public float overSize = 1;

    protected override float Oversize => overSize;

    protected override Vector2 Size
    {
        get => Transform.LocalScale.AsVector2();
        set => Transform.LocalScale = new(value, 1);
    }
}
