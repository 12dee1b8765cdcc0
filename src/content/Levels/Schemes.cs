using Talvo.Balance;
using Talvo.Content.Balance;
using Talvo.Content.Building;
using Talvo.Content.Catalogs;
using Talvo.Content.Environments;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Levels;

/// <summary>Converts the grids in the folder "Schemes" to the game's scheme assets and verifies that each is passable.</summary>
internal sealed class Schemes : IContent
{
    private const string Folder = "Levels/Schemes";

    /// <summary>All schemes with their asset names.</summary>
    public List<(string Text, SchemePicture Picture)> All { get; } = [];

    /// <summary>The asset name of a scheme.</summary>
    public static string NameOf(RoadType roadType, string scheme) => $"{roadType} {scheme}";

    public async Task AddTo(ContentBuilder content)
    {
        var shapes = (await content.Of<LaneObjects>()).Shapes;
        var roads = (await content.Of<LagoonStreets>()).Families;
        var faults = new FaultList();
        var (pictures, signs) = Read(TableFile.In(Folder), faults);
        var dangers = roads.DistinctBy(road => road.Type).ToDictionary(road => road.Type, road => road.Dangers);
        var layouts = pictures.ConvertAll(picture => SchemeLayout.Lay(picture, signs, shapes, dangers[picture.RoadType], faults));
        faults.ThrowIfAny();

        var lanes = roads.DistinctBy(road => road.Type).ToDictionary(road => road.Type, road => Prepare(road.Lanes));
        foreach (var (picture, things) in pictures.Zip(layouts))
        {
            var name = NameOf(picture.RoadType, picture.Name);
            content
                .Bundle("lagoon")
                .Add(new TextAsset(SchemeText.Write(picture.RoadType, things, lanes[picture.RoadType])) { Name = name });
            All.Add((name, picture));
        }

        var paces = await PacesOf(content);
        var checks = pictures
            .Zip(layouts, (picture, things) => (picture, new LaneCourse(things, shapes, dangers[picture.RoadType])))
            .ToArray();
        foreach (var found in await content.Make("Checking that schemes are passable", checks, check => FindFaults(check, paces)))
            if (found is { } fault)
                faults.Add(fault.Place, fault.What);
        faults.ThrowIfAny();
    }

    /// <summary>Returns an initialized copy, in which each lane has its own path.</summary>
    public static RoadLogic Prepare(RoadLogic template)
    {
        var lanes = Objects.Copy(template);
        lanes.Init();
        return lanes;
    }

    internal static (List<SchemePicture> Pictures, IReadOnlyDictionary<char, SchemeSign> Signs) Read(
        IEnumerable<TableFile> files,
        FaultList faults
    )
    {
        var byKind = files.ToLookup(file => file.Name == "README");
        return ([.. byKind[false].SelectMany(file => SchemePicture.Read(file, faults))], SchemeSign.Read(byKind[true].Single()));
    }

    /// <summary>Each character class at the lowest and at the highest game speed.</summary>
    private static async Task<RunnerPace[]> PacesOf(ContentBuilder content)
    {
        var balance = new BalanceService();
        balance.InitBalance((await content.Of<BalanceContent>()).Document);
        var classes = (await content.Of<CharacterClassCatalog>()).All;
        return
        [
            .. classes.SelectMany(agentClass =>
            {
                var modifier = balance
                    .General[
                        agentClass.Type switch
                        {
                            CharacterClassType.Fast => General.FastCharacterClassSpeed,
                            CharacterClassType.Normal => General.NormalCharacterClassSpeed,
                            _ => General.SlowCharacterClassSpeed,
                        }
                    ]
                    .Value;
                return (RunnerPace[])
                    [new(agentClass, 1 + modifier), new(agentClass, balance.General[General.SpeedMultiplier6].Value + modifier)];
            }),
        ];
    }

    private static (string Place, string What)? FindFaults((SchemePicture Picture, LaneCourse Course) check, RunnerPace[] paces)
    {
        var length = check.Picture.Lines.Length * SchemePicture.LineLength;
        foreach (var pace in paces)
        {
            var finder = new WayFinder(check.Course, pace, length);
            for (var lane = -1; lane <= 1; lane++)
                if (finder.ReachFrom(lane) is var reach && reach < length)
                    return (
                        check.Picture.Place,
                        $"'{check.Picture.Name}' is impassable for {pace}: starting in lane {lane + 2}, the runner is stopped after {reach:0} m"
                    );
        }
        return null;
    }
}
