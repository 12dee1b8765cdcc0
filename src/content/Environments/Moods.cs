using Talvo.Art.Sky;

namespace Talvo.Content.Environments;

/// <summary>Brings moods into the form that the game takes them in.</summary>
internal static class Moods
{
    /// <summary>The sky's picture together with the light of its mood.</summary>
    public static Material MakeSky(Mood mood)
    {
        var picture = Pictures.RepeatingFlat($"Sky {mood.Name}", SkyPainter.Picture(mood.Sky));
        var sky = new Material(Shaders.Sky) { Name = $"Sky {mood.Name}", MainTexture = picture };
        sky.Values.Set("_SunColor", mood.SunLight);
        sky.Values.Set("_SkyColor", mood.SkyLight);
        sky.Values.Set("_GroundColor", mood.GroundLight);
        sky.Values.Set("_RimColor", mood.Rim);
        sky.Values.Set("_FogHighColor", mood.FogHigh);
        sky.Values.Set("_FogMax", mood.FogMost);
        sky.Values.Set("_Shine", mood.Shine);
        sky.Values.Set("_FoamColor", mood.Foam);
        return sky;
    }
}
