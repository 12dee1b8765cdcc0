using Talvo.Definitions;

namespace Talvo.Objectives;

/// <summary>Tells which objective counts the time of which pigeon.</summary>
public static class PigeonEnumFactory
{
    private static readonly OrderedDictionary<ObjectiveKeys, PigeonType> Pigeons = new()
    {
        [ObjectiveKeys.PigeonTimeDravel] = PigeonType.PigeonDravel,
        [ObjectiveKeys.PigeonTimeSkellow] = PigeonType.PigeonSkellow,
        [ObjectiveKeys.PigeonTimeMurtle] = PigeonType.PigeonMurtle,
        [ObjectiveKeys.PigeonTimePipsa] = PigeonType.PigeonPipsa,
    };

    /// <summary>For the four pigeon times only.</summary>
    public static PigeonType Get(ObjectiveKeys key) => Pigeons[key];

    /// <summary>0 for none.</summary>
    public static ObjectiveKeys Get(PigeonType pigeon) => Pigeons.FirstOrDefault(entry => entry.Value == pigeon).Key;
}
