using Korvat.Core;
using Talvo.Player;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

/// <summary>Base class for tests of services that need a logged-in player with a selected agent.</summary>
public abstract class LoggedInTest : AppTest
{
    /// <inheritdoc cref="AppTest(string, DataAsset[])"/>
    protected LoggedInTest(string rows = "{}")
        : base(rows)
    {
        Service<UserService>().Init(1001);
        Service<UserService>().InitInventory();
        Me.Settings.SelectedCharacter = Me.Inventory.GetCharaterSkin(Id("3.1.1.1"))!;
    }

    protected static MyUserData Me => Service<UserService>().Me;

    /// <summary>Binds a new instance of a service, as a start of the game would.</summary>
    protected static T Start<T>(T service)
        where T : class
    {
        ServiceLocator.Release<T>();
        ServiceLocator.Bind(service);
        return service;
    }

    /// <summary>Converts dotted ids in a JSON object to numbers.</summary>
    protected static string Json(string text) => Read(text).ToJson();

    protected static void SetServerTime(string time)
    {
        Service<TimeService>().SetServerTime(DateTime.Parse(time));
        Service<TimeService>().LateTick(0);
    }
}
