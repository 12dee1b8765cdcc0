using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class DataProviderTests
{
    [Fact]
    public void The_shop_lists_only_its_own_boxes_in_their_order()
    {
        var balance = Load(
            """{"MysteryBox": {"kind": 32, "prototypes": [{"id": 32.1.1.1, "order": 2}, {"id": 32.1.2.1}, {"id": 32.1.1.2, "order": 1}]}}"""
        );

        Assert.Equal([Id("32.1.1.2"), Id("32.1.1.1")], new MysteryBoxDataPovider(balance).Filter().Select(box => box.ID));
    }
}
