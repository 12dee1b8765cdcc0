namespace Talvo.Art.Figures;

public static class SmoothRamp
{
    /// <summary>Smoothstep from 0 at one edge to 1 at the other. The edges may be in either order.</summary>
    public static float Between(float none, float full, float at)
    {
        var t = Math.Clamp((at - none) / (full - none), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
