/*
 * Tests the data behind objectives: the counters keyed by objective, the stars worked out from
 * them and the text that describes an objective. The first test needs no balance, the second loads
 * a level of its own, and the third binds a balance and a localization service, because
 * descriptions look up names through the ServiceLocator.
 */
using Korvat.Core;
using Korvat.Localization;
using Talvo.Definitions;
using Talvo.Objectives;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Objectives;

public sealed class ObjectiveTests : IDisposable
{
    /// <summary>
    /// Bound services are static and would otherwise remain for later tests.
    /// </summary>
    public void Dispose() => ServiceLocator.Flush();

    [Fact]
    public void Stats_are_keyed_by_objective_and_shared_by_AddRange()
    {
        ObjectiveStats run = new()
        {
            [new(ObjectiveKeys.Jump)] = new() { Value = 10, ExtraValue = 3 },
        };
        ObjectiveStats result = new() { [new(ObjectiveKeys.Jump)] = new() };
        result.AddRange(run);

        // Both calls come after AddRange and still show in result, because the two collections
        // share the value object. SetValue replaces the value but adds to the extra: 5 + 1 = 6,
        // and 3 + 2 + 1 = 6. Slide has no entry, so AddValue ignores it.
        run.SetValue(new(ObjectiveKeys.Jump), 5, 2);
        run.AddValue(new(ObjectiveKeys.Jump), 1, 1);
        run.AddValue(new(ObjectiveKeys.Slide), 1, 1);

        // ID and Value are not part of the key, so this finds the entry; a different
        // PowerupReference does not.
        var jumps = result[new(ObjectiveKeys.Jump) { ID = 7, Value = 7 }]!;
        Assert.Equal((6, 6), (jumps.Value, jumps.ExtraValue));
        Assert.Null(run[new(ObjectiveKeys.Jump) { PowerupReference = 7 }]);
        Assert.Single(run);
    }

    /// <summary>The level's targets are 10, 20, 30 jumps and 5, 5, 50 slides.</summary>
    [Theory]
    [InlineData(9, 100, 0)]
    [InlineData(10, 100, 1)]
    [InlineData(20, 4, 0)]
    [InlineData(30, 5, 2)]
    [InlineData(30, 50, 3)]
    [InlineData(30, null, 3)]
    public void A_star_is_earned_when_all_its_targets_are_reached(int jumps, int? slides, int stars)
    {
        var level = Load(
            """
            {"Level": {"kind": 14, "prototypes": [{"id": 14.1.1.1,
                "refobjective1type": 18.1.1.5, "objective1value1": 10, "objective1value2": 20, "objective1value3": 30,
                "refobjective2type": 18.1.1.6, "objective2value1": 5, "objective2value2": 5, "objective2value3": 50}]}}
            """
        )
            .Levels.GetFirst()!;
        // Two of the jumps are stored as extra, so the limits are met only if value and extra are
        // added: for 10 jumps, 8 + 2.
        ObjectiveStats run = new()
        {
            [new(ObjectiveKeys.Jump)] = new() { Value = jumps - 2, ExtraValue = 2 },
        };
        // A missing counter does not block a star, unlike one that is too low: 30 jumps give 3
        // stars without slides recorded, but 2 with 5 slides.
        if (slides is not null)
            run[new(ObjectiveKeys.Slide)] = new() { Value = slides.Value };

        Assert.Equal(stars, ObjectiveUtils.CheckLevel(run, level, LevelDifficulty.Normal));
    }

    [Fact]
    public void The_description_of_an_objective_names_its_conditions_and_is_made_once()
    {
        ServiceLocator.Bind(
            Load("""{"Objective": {"kind": 18}, "Boss": {"kind": 34}, "GadgetSkin": {"kind": 9}, "Environment": {"kind": 22}}""")
        );
        ServiceLocator.Bind(
            new LocalizationService
            {
                DefaultTexts = Read(
                    """
                    {"Objective_description_18.1.1.9": "Beat {1} {0:N0} times", "Boss_name_34.1.1.1": "Dr. K",
                     "GadgetSkin_name_9.1.1.1": "umbrella", "Environment_name_22.1.1.1": "Venice"}
                    """
                ),
            }
        );
        // A new objective is needed for the last text, because the first call fixes the
        // description of an instance. Asking again with needEnvironment set returns the text
        // without Venice.
        Objective Create() => Objective.CreateObjective(0, 0, Id("18.1.1.9"), Id("9.1.1.1"), Id("22.1.1.1"), Id("34.1.1.1"), 1500);
        var objective = Create();

        Assert.Equal("Beat Dr. K 1,500 times with umbrella", objective.GetDescription(needEnvironment: false));
        Assert.Equal("Beat Dr. K 1,500 times with umbrella", objective.GetDescription(needEnvironment: true));
        Assert.Equal("Beat Dr. K 1,500 times with umbrella in Venice", Create().GetDescription(needEnvironment: true));
        // GetDescription is an extension method, so it can be called on null and gives an empty
        // text.
        Assert.Equal("", (null as Objective).GetDescription(needEnvironment: true));
    }
}
