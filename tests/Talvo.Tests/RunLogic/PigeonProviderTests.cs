/*
 * Checks how PigeonProvider finds a support pigeon by its type and when it hands out the start
 * pigeon, which is built here from a prototype.
 */
using Talvo.Definitions;
using Talvo.GameLogic;

namespace Talvo.Tests.RunLogic;

public class PigeonProviderTests
{
    [Fact]
    public void A_start_pigeon_copies_its_prototype_except_for_the_duration()
    {
        var pigeon = SupportPigeon
            .GetBuilder()
            .Type(PigeonType.PigeonPipsa)
            .LaneObjectName("LO_Pipsa")
            .CanBePickup(true)
            .Offset(new(1, 2, 3))
            .Distance(4)
            .Duration(5)
            .Build();
        var provider = new PigeonProvider();
        provider.Add(pigeon);
        // A second pigeon of the same type, without the other fields: the lookup must still return
        // the first instance.
        provider.Add(SupportPigeon.GetBuilder().Type(PigeonType.PigeonPipsa).Build());
        Assert.Same(pigeon, provider.GetSupport((uint)PigeonType.PigeonPipsa));

        // The duration of 9 differs from the prototype's 5, so the comparison below shows which of
        // them was kept.
        provider.SetStartPigeon(SupportPigeon.GetBuilder().Prototype(pigeon).Duration(9).Build());
        // Setting the pigeon is not enough; it stays hidden until SetHasStartPigeon(true).
        Assert.Null(provider.StartPigeon);
        provider.SetHasStartPigeon(true);
        Assert.Equivalent(
            new
            {
                Type = PigeonType.PigeonPipsa,
                LaneObjectName = "LO_Pipsa",
                CanBePickup = true,
                pigeon.OffSet,
                Distance = 4f,
                Duration = 9f,
            },
            provider.StartPigeon
        );
    }
}
