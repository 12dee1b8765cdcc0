using Korvat.Json;
using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.Balance.Data;

/// <summary>A level of an episode: its environment, difficulty, objectives, cost and rewards.</summary>
public class LevelData(JObject row) : SortedBalanceData(row)
{
    /// <summary>Creates a level that is not in the balance.</summary>
    public LevelData(
        uint id,
        int subKind,
        int type,
        int subId,
        string desc,
        uint reference,
        int order,
        Objective?[,] objectives,
        Objective?[,] hardObjectives,
        uint bossReference,
        uint environmentReference,
        int moodIndex,
        float startSpeedMultiplier,
        SetType setType
    )
        : this(JObject.Empty)
    {
        ID = id;
        SubKind = subKind;
        Type = type;
        SubID = subId;
        Desc = desc;
        Reference = reference;
        Order = order;
        Objectives = objectives;
        HardObjectives = hardObjectives;
        BossReference = bossReference;
        EnvironmentReference = environmentReference;
        MoodIndex = moodIndex;
        StartSpeedMultiplier = startSpeedMultiplier;
        SetType = setType;
    }

    /// <summary>Indexed by objective (two) and star (three).</summary>
    public Objective?[,] Objectives { get; } = row.Objectives(row["refenv"], firstValue: 1);
    public Objective?[,] HardObjectives { get; } = row.Objectives(row["refenv"], firstValue: 4);
    public uint BossReference { get; } = row["refboss"];
    public uint EnvironmentReference { get; } = row["refenv"];

    /// <summary>A row that omits this value gets 0, and the runner does not move.</summary>
    public float StartSpeedMultiplier { get; } = row["startspeedmultiplier"];
    public int MoodIndex { get; } = row["moodindex"];
    public int Energy { get; } = row["energy"];
    public int EnergyHard { get; } = row["energyhard"];
    public int FirstRewardAmount { get; } = row["firstrewardamount"];
    public uint FirstRewardReference { get; } = row["reffirstreward"];
    public int FirstRewardHardAmount { get; } = row["firstrewardamounthard"];
    public uint FirstRewardHardReference { get; } = row["reffirstrewardhard"];
    public uint DropChanceReference { get; } = row["refdropchance"];
    public uint DropChanceHardReference { get; } = row["refdropchancehard"];
    public int DropChance { get; } = row["dropchance"];
    public int DropChanceHard { get; } = row["dropchancehard"];
    public int DropChanceAmount { get; } = row["dcamount"];
    public int DropChanceMinTime { get; } = row["dcmintime"];
    public SetType SetType { get; } = (SetType)(int)row["set"];
    public uint NotAllowedCharacterReference { get; } = row["refnotallowedcharacter"];

    /// <summary>If set, the only agent allowed to play the level.</summary>
    public uint CharacterRestrictionReference { get; } = row["refcharacterrestriction"];
    public int TimeNormal { get; } = row["timenormal"];
    public int TimeHard { get; } = row["timehard"];
    public float StartDifficulty { get; } = row["startdifficulty"];
    public float EndDifficulty { get; } = row["enddifficulty"];
    public float DifficultyPerMinute { get; } = row["difficultyperminute"];
    public int RewardingSchemeFrequency { get; } = row["rewardingschemefrequency"];
    public string LevelSetupName { get; } = row["levelnameid"];

    /// <summary>True if the level has a boss to defeat.</summary>
    public bool BossDefeated => BossReference != 0;

    /// <summary>True if a run without a vehicle cannot earn a star.</summary>
    public bool NeedsVehicle =>
        Objectives[0, 0]?.Key
            is ObjectiveKeys.VehicleDistance
                or ObjectiveKeys.VehicleTime
                or ObjectiveKeys.VehicleUse
                or ObjectiveKeys.VehicleScore;

    public Objective?[,] GetObjectives(LevelDifficulty difficulty) => difficulty == LevelDifficulty.Hard ? HardObjectives : Objectives;

    /// <summary>Returns the energy that a run costs.</summary>
    public int GetEnergy(LevelDifficulty difficulty) => difficulty == LevelDifficulty.Hard ? EnergyHard : Energy;

    /// <summary>Returns the stars for one score per objective. The first objective that earns any star decides.</summary>
    public int GetStar(LevelDifficulty difficulty, int[] normalScores, int[] hardScores)
    {
        var objectives = GetObjectives(difficulty);
        var scores = difficulty == LevelDifficulty.Normal ? normalScores : hardScores;
        for (var i = 0; i < scores.Length; i++)
        for (var star = objectives.GetLength(1); star > 0; star--)
            if (objectives[i, star - 1]?.GetFullValue() is { } target && target > 0 && target <= scores[i])
                return star;
        return 0;
    }

    public int GetStar(LevelDifficulty difficulty, int normalScore1, int normalScore2, int hardScore1, int hardScore2) =>
        GetStar(difficulty, [normalScore1, normalScore2], [hardScore1, hardScore2]);
}
