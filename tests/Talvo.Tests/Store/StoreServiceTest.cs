/*
 * Sets up the state that the store tests share. The constructor loads the balance rows, attaches a
 * recorder to analytics, logs in user 1001 with an inventory and fixes the server time, in that
 * order. Derived tests add their own services with Bind, move the clock with SetTime and read the
 * tracked events from Events.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Talvo.Tests.App;

namespace Talvo.Tests.Store;

/// <summary>Base class for tests of the store services: a logged-in player, a few rows on sale and recorded analytics events.</summary>
public abstract class StoreServiceTest : AppTest
{
    private const string Rows = """
        {"Currency": {"kind": 12, "prototypes": [
            {"id": 12.1.1.1, "desc": "Diamonds"}, {"id": 12.1.1.2, "desc": "Coins"}, {"id": 12.4.1.1, "sku": "talvo.diamonds.1"},
            {"id": 12.4.1.2, "sku": "talvo.unpriced"}]},
         "General": {"kind": 27, "prototypes": [
            {"id": 27.1.1.2, "ref": 3.1.1.1}, {"id": 27.7.1.1, "stringvalue": "1,2,3,4,5"},
            {"id": 27.7.1.2, "stringvalue": "24,24,24,6,6"}, {"id": 27.7.1.3}]},
         "DailyDeal": {"kind": 50, "prototypes": [{"id": 50.1.1.1}, {"id": 50.1.1.2}]},
         "SpecialOffer": {"kind": 58, "prototypes": [{"id": 58.1.1.1}]},
         "Bundle": {"kind": 16, "prototypes": [
            {"id": 16.1.1.1, "desc": "Pack", "refprice1types": [12.1.1.1], "price1values": [0], "refprice2types": [12.1.1.2], "price2values": [7]},
            {"id": 16.2.1.1, "refprice1types": [12.4.1.1], "price1values": [1]},
            {"id": 16.2.1.2, "refprice1types": [12.1.1.1], "price1values": [5], "refprice2types": [12.4.1.1], "price2values": [1]},
            {"id": 16.5.1.1, "refspecialoffer": 58.1.1.1}]}}
        """;

    protected StoreServiceTest()
        : base(Rows)
    {
        Service<AnalyticsService>().AddProvider(new EventRecorder(Events));
        Service<UserService>().Init(1001);
        Service<UserService>().InitInventory();
        // Expected values depend on this moment, such as the deal that ends at 18:00 and the offer
        // that is over since midnight.
        SetTime(new(2025, 1, 1, 13, 0, 0, DateTimeKind.Utc));
    }

    protected List<(string Name, JObject Data)> Events { get; } = [];

    protected static T Bind<T>(T service)
        where T : class, IService
    {
        ServiceLocator.Bind(service);
        return service;
    }

    protected static void SetTime(DateTime time)
    {
        Service<TimeService>().SetServerTime(time);
        // Lets the services react to the new time before the test goes on.
        Run();
    }
}
