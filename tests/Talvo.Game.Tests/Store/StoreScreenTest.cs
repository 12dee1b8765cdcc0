using Talvo.GUI;

namespace Talvo.Game.Tests.Store;

/// <summary>Base class for tests that shop by tapping.</summary>
public abstract class StoreScreenTest : StoreTest
{
    protected const uint Coins = (uint)CurrencyType.SoftCurrency;

    protected static int Owned(uint id) => GameState.Me.Inventory.GetItemAmount(id);

    /// <summary>The active components of a class, in hierarchy order.</summary>
    protected static List<T> Shown<T>()
        where T : Component
    {
        List<T> found = [];
        Gui.SceneObject.GetAllInChildren(found);
        return found;
    }

    protected static T WaitForView<T>()
        where T : Component
    {
        WaitFor(() => Shown<T>().Count > 0, $"{typeof(T).Name} to open");
        return Shown<T>()[^1];
    }

    protected static void WaitUntilClosed<T>()
        where T : Component => WaitFor(() => Shown<T>().Count == 0, $"{typeof(T).Name} to close");

    protected static SceneObject CardOf(uint id) =>
        Shown<GUIStoreItemDisplay>().Last(card => card.Fields.DataRow.Data.ID == id).SceneObject;

    /// <summary>The digits of the price on a button.</summary>
    protected static int PriceOn(SceneObject parent, string button = "OnBuy") =>
        int.Parse([.. parent.FindInChildren(button)!.GetInChildren<TextLabel>()!.PlainText.Where(char.IsAsciiDigit)]);

    protected static void OpenStore(StoreOpenType section, uint agent = 0)
    {
        Finish(GameActions.LeaveHub());
        Finish(Menus.MainNavigator.ChangeNavigatorTab<StoreController>(new StoreModel(section, agent)));
        WaitForView<GUIStoreItemDisplay>();
        Run(2);
    }

    protected void Give(params (CurrencyType Item, int Amount)[] amounts)
    {
        EditServerPlayer(player => Array.ForEach(amounts, entry => player.Items[(uint)entry.Item] = entry.Amount));
        Finish(GameActions.ReloadPlayer());
        Run();
    }

    /// <summary>Two clicks on the same pixel, a tenth of a second apart.</summary>
    protected void DoubleClick(string name, SceneObject? within = null)
    {
        Run(20, seconds: 0.03f);
        var pixel = GuiActions.PositionOf(name, within);
        Driver.Input.Tap(pixel);
        Run(6, seconds: 1 / 60f);
        Driver.Input.Tap(pixel);
        Run(6, seconds: 1 / 60f);
    }

    /// <summary>Waits for the message about a failed purchase, and closes it.</summary>
    protected void ConfirmFailure()
    {
        WaitForMessage();
        ConfirmMessage();
    }

    /// <summary>Waits for a reward to be shown, and dismisses it.</summary>
    protected void TakeReward()
    {
        var reward = WaitForView<GUIRewardAnim>();
        WaitFor(() => !reward.Exists() || GameState.MessagePopup == reward);
        if (reward.Exists())
            DismissMessage(cancels: true);
    }
}
