using System.Text.Json;
using Dapper;
using Korvat.Client.Network;
using Korvat.Localization;
using Microsoft.Data.Sqlite;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;
using Talvo.Server.Players;

namespace Talvo.Game.Tests.Store;

/// <summary>Base class for tests that buy with the real client services. The game is idle, and popups are answered and recorded.</summary>
public abstract class StoreTest : ScreenTest
{
    protected const uint Diamonds = (uint)CurrencyType.HardCurrency;

    protected static BalanceService Balance => ServiceLocator.Get<BalanceService>();
    protected static IHttpService Http => ServiceLocator.Get<IHttpService>();
    protected static GUIService Menus => ServiceLocator.Get<GUIService>();

    /// <summary>The popups that the last <see cref="Complete"/> answered.</summary>
    protected List<string> Messages { get; } = [];

    protected static string Localize(string key) => ServiceLocator.Get<LocalizationService>().Localize(key);

    protected static BundleData Bundle(BundleType type) => Balance.Bundles.Get((uint)type);

    protected static async Task<bool> StartBuying(BuyableBalanceData row, bool needRewardPopup = false) =>
        (await Menus.BuyItem(row, 1, needRewardPopup, needConfirm: false)).Success;

    /// <summary>Runs the task to its end. Videos are watched; every other popup is confirmed, or cancelled with the back key.</summary>
    protected T Complete<T>(Task<T> task, bool cancels = false)
    {
        Messages.Clear();
        while (true)
        {
            WaitFor(() => task.IsCompleted || GameState.Message != null);
            if (GameState.Message is not { } message)
                return Finish(task);
            Messages.Add(message);
            if (GameState.MessagePopup?.Controller is TestPaymentController payment)
                Assert.True(payment.Model.Icon.Texture!.Width > 1, $"The item has no icon: {message}");
            Assert.True(Messages.Count < 10, $"The popups do not end: {message}");
            DismissMessage(cancels);
        }
    }

    protected static bool IsVideoPlaying => GuiActions.IsOpen(nameof(GUIPlaceholderVideo));

    /// <summary>The text id on the button that ends the playing video early.</summary>
    protected static string VideoCloseText => Gui.OpenAllGUIs.OfType<GUIPlaceholderVideo>().Single().Fields.DataRow.CloseText.AsString();

    protected void Restart(Action? whileStopped = null)
    {
        RestartProgram(whileStopped);
        WaitUntilIdle();
    }

    private protected PlayerState ReadServerPlayer()
    {
        using var database = OpenDatabase();
        return JsonSerializer.Deserialize<PlayerState>(database.QuerySingle<string>("SELECT state FROM player"))!;
    }

    /// <summary>Edits the player in the server's database, without the client's knowledge.</summary>
    private protected void EditServerPlayer(Action<PlayerState> edit)
    {
        var player = ReadServerPlayer();
        edit(player);
        using var database = OpenDatabase();
        database.Execute("UPDATE player SET state = @state", new { state = JsonSerializer.Serialize(player) });
    }

    /// <summary>The client's amounts of all currencies.</summary>
    protected static Dictionary<uint, int> Wallet() =>
        Balance.Currencies.Rows.Keys.ToDictionary(id => id, GameState.Me.Inventory.GetItemAmount);

    protected void AssertClientMatchesServer()
    {
        var (server, client) = (ReadServerPlayer(), GameState.Me);
        Assert.All(
            Balance.Currencies.Rows.Keys.Union(server.Items.Keys),
            id => Assert.Equal(server.AmountOf(id), client.Inventory.GetItemAmount(id))
        );
        Assert.Equal((server.HasNoAds, server.Payments.Count), (client.IsPremium, client.PurchaseCount));
        foreach (var (id, owned) in server.Agents)
        {
            var agent = client.Inventory.GetCharaterSkin(id)!;
            Assert.Equal(owned.Rank, agent.DisplayCurrentLevelIndex);
            Assert.All(owned.Skills, skill => Assert.Equal(skill.Value, agent.GetAbilityById(skill.Key)!.CurrentLevelIndex));
        }
    }

    private SqliteConnection OpenDatabase() => new($"Data Source={Path.Combine(Driver.DataFolder, "players.db")};Pooling=False");
}
