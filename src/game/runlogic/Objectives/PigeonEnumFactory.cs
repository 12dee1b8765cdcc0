using Talvo.Definitions;

namespace Talvo.Objectives;

/// <summary>Maps between pigeons and the objectives that count their time.</summary>
public static class PigeonEnumFactory
{
    private static readonly OrderedDictionary<ObjectiveKeys, PigeonType> Pigeons = new()
    {
        [ObjectiveKeys.PigeonTimeDravel] = PigeonType.PigeonDravel,
        [ObjectiveKeys.PigeonTimeSkellow] = PigeonType.PigeonSkellow,
        [ObjectiveKeys.PigeonTimeMurtle] = PigeonType.PigeonMurtle,
        [ObjectiveKeys.PigeonTimePipsa] = PigeonType.PigeonPipsa,
    };

    /// <summary>Throws for keys other than the four pigeon times.</summary>
    public static PigeonType Get(ObjectiveKeys key) => Pigeons[key];

    /// <summary>Returns 0 for a pigeon without an objective.</summary>
    public static ObjectiveKeys Get(PigeonType pigeon) => Pigeons.FirstOrDefault(entry => entry.Value == pigeon).Key;
}
