using Talvo.Art;
using Talvo.Art.Modelling;
using Talvo.Art.Sky;
using Talvo.Art.Sounds;
using Talvo.Definitions;

namespace Talvo.Content.Environments;

/// <summary>The art of an environment. Its templates, bundle, catalog entries, schemes and preview scene are derived from this.</summary>
/// <param name="Name">Prefix of the environment's asset names.</param>
internal sealed record EnvironmentDefinition(GameEnvironmentType Type, string Name)
{
    public static readonly IReadOnlyList<EnvironmentDefinition> All =
    [
        LagoonEnvironment.Definition,
        CapitalEnvironment.Definition,
        JungleEnvironment.Definition,
    ];

    public required Func<byte[]> Atlas { get; init; }
    public required Func<byte[]> Ground { get; init; }

    /// <summary>Distant landmarks that follow the camera.</summary>
    public required Func<Mesh> FarSet { get; init; }

    /// <summary>The view that the poster and the menu backdrop show, by mood index.</summary>
    public required Func<int, byte[]> Vista { get; init; }

    /// <summary>Levels and events select a mood by its index.</summary>
    public required IReadOnlyList<Mood> Moods { get; init; }
    public required GameSound Ambience { get; init; }
    public required RoadSet[] Roads { get; init; }

    /// <summary>The fog colour of the mood inside tunnels.</summary>
    public Color TunnelFog { get; init; } = Color.Hex("4A2A5E");

    /// <summary>Names of the road models that the tutorial run uses.</summary>
    public string[] TutorialRoads { get; init; } = [];

    /// <summary>Replacement models for obstacles, by template name. Each must fit the obstacle's collider and keep its sign.</summary>
    public Dictionary<string, Func<MeshBuilder>> LocalObstacles { get; init; } = [];

    public string Bundle => Name.ToLowerInvariant();
    public string MoodSetterName => $"{Name}_Moods";

    public IEnumerable<RoadType> RoadTypes =>
        Roads
            .Select(set => set.Family)
            .Concat(DerivedRoads.FamiliesOf(this))
            .Select(family => family.Type)
            .Concat(TutorialRoads.Length > 0 ? [RoadFamilies.Tutorial.Type] : [])
            .Distinct();

    public static string TutorialRoadName(string model) => $"Tutorial_{model}";

    public string PosterName(int mood) => $"{Name}_Poster{mood}";

    public string BackdropName(int mood) => $"{Name}_Backdrop{mood}";

    /// <summary>The name of the template that stands for a lane object in this environment.</summary>
    public string LocalName(string laneObject) => LocalObstacles.ContainsKey(laneObject) ? $"{laneObject}_{Name}" : laneObject;
}
