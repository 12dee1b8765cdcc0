using Talvo.Art.Streets;
using Talvo.Definitions;
using Talvo.MoodSetting;
using Talvo.Track;
using static Talvo.MoodSetting.EnvironmentMoodSetter;

namespace Talvo.Content.Environments;

/// <summary>The mood change in tunnels. The tunnel mood follows an environment's own moods in its presets.</summary>
internal static class Tunnels
{
    private const float BlendSeconds = 1.2f;

    /// <summary>The mood is restored as the daylight of the exit comes into view.</summary>
    private const float RestoreAt = StreetDraft.Length - 45;

    /// <summary>The average of a tunnel's lightmap, which shades objects at low quality.</summary>
    private static readonly Color Lamplight = new(0.5f, 0.8f, 0);

    public static bool Contains(RoadType type) => type is RoadType.SubwayEntrace or RoadType.Subway or RoadType.CorridorEnd;

    public static void AddMoodTrigger(SceneObject road, EnvironmentDefinition environment)
    {
        var type = road.Get<Road>()!.Type;
        var isExit = type == RoadFamilies.TunnelExit.Type;
        if (!isExit && type != RoadFamilies.TunnelEntrance.Type)
            return;
        var trigger = new SceneObject("Mood", road.Transform).Add<MoodSetterTrigger>();
        (trigger.newMoodIndex, trigger.restoreMood, trigger.blendDuration) = (environment.Moods.Count, isExit, BlendSeconds);
        trigger.Transform.LocalPosition = new(0, 0, isExit ? RestoreAt : RoadLayout.TunnelFrom);
        trigger.SceneObject.Add<BoxCollider>().Size = new(40, 30, 1);
    }

    /// <summary>Close, dark fog and stronger contrast. The sky and the lighting remain those of the run's mood.</summary>
    public static EnvironmentMood CreateMood(EnvironmentDefinition environment, Material? sky)
    {
        var mood = Moods.Make(
            environment.Moods[0] with
            {
                Name = "Tunnel",
                Fog = environment.TunnelFog,
                FogNear = 8,
                FogFar = 70,
                Contrast = 1.16f,
                Saturation = 1.2f,
            },
            sky
        );
        mood.Environment_DefaultShadowmapColor = Lamplight;
        return mood;
    }
}
