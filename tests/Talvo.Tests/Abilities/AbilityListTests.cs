/*
 * Checks how a list adds up ability values, both for one exact combination of arguments and across
 * the whole list.
 */
using Talvo.Abilities;
using Talvo.Balance.Data;
using Talvo.Definitions;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Abilities;

public class AbilityListTests
{
    private readonly AbilityData _time = new(Read("""{"id": 11.2.1.1}"""));
    private readonly AbilityData _amount = new(Read("""{"id": 11.2.1.2}"""));

    [Fact]
    public void Values_of_matching_abilities_are_summed()
    {
        AbilityList list = new(
            new Ability(_time, 7, 1, 0),
            new(_amount, 7, 10, 0),
            new(_time, 7, 2, 0),
            new(_time, 8, 4, 0),
            new(_time, 7, 8, 9)
        );
        list.Add(new());

        Assert.Equal(
            [3, 4, 8],
            new[] { (7u, 0u), (8u, 0u), (7u, 9u) }.Select(of => list.GetAbilityValue(AbilityKind.Gadget_AddTime, of.Item1, of.Item2))
        );
        // Here the entry with 9 joins the others for 7, so 1 + 2 + 8 = 11, while the lookup above
        // keeps it apart as 3 and 8.
        Assert.Equal([11, 10, 4, 0], list.GetAbilityValues().Values);
    }
}
