namespace Talvo.Art.Figures;

public static class Fade
{
    /// <summary>0 at one value, 1 at the other, gently in between; the first may be the greater one.</summary>
    public static float Between(float none, float full, float at)
    {
        var share = Math.Clamp((at - none) / (full - none), 0, 1);
        return share * share * (3 - 2 * share);
    }
}
