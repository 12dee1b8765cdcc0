namespace Talvo.Art.Figures;

public static class Fade
{
    /// <summary>Smoothstep from 0 at one edge to 1 at the other. The edges may be in either order.</summary>
    public static float Between(float none, float full, float at)
    {
        var share = Math.Clamp((at - none) / (full - none), 0, 1);
        return share * share * (3 - 2 * share);
    }
}
