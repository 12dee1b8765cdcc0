using Korvat.GUIEngine.Components;
using Talvo.Balance;
using Talvo.Game.Tests.Screens;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;

namespace Talvo.Game.Tests.Meta;

/// <summary>Base class for tests of the menu screens around the runs.</summary>
public abstract class MetaScreenTest(PreparedPlayer player = PreparedPlayer.Trained) : ScreenTest(player)
{
    protected static BalanceService Balance => ServiceLocator.Get<BalanceService>();
    protected static GmEndlessEvent CurrentEvent => ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;

    protected static T View<T>()
        where T : GUIBase => Gui.SceneObject.GetInChildren<T>()!;

    protected static bool IsOpen<T>() => GuiActions.IsOpen(typeof(T).Name);

    protected static int AmountOf(uint item) => GameState.Me.Inventory.GetItemAmount(item);

    /// <summary>Returns the strings of the active labels below an object.</summary>
    protected static List<string> TextsOf(Component root)
    {
        List<TextLabel> labels = [];
        root.SceneObject.GetAllInChildren(labels);
        return labels.ConvertAll(label => label.PlainText);
    }

    /// <summary>Reports an endless run to the server. It earns neither coins nor experience.</summary>
    protected static void SubmitRun(float score, float distance = 0)
    {
        ObjectiveStats stats = [];
        foreach (var objective in Enum.GetValues<ObjectiveKeys>())
            stats[new(objective)] = new() { Value = objective == ObjectiveKeys.Distance ? distance : 0 };
        Assert.True(
            Finish(ServiceLocator.Get<EndlessLeaderboardService>().SendScore(score, distanceScore: 0, CurrentEvent, stats)).Success
        );
    }

    /// <summary>Advances the clock past the given time, and runs for a second so that the screens update.</summary>
    protected static void SkipPast(DateTime time)
    {
        SkipTo(time);
        Run(10, seconds: 0.1f);
    }

    protected void TapAll(params string[] controls)
    {
        foreach (var control in controls)
            Tap(control);
    }

    protected void Restart()
    {
        RestartProgram();
        WaitUntilIdle();
        Run(30);
    }

    /// <summary>Waits for the connection error, restarts the stopped server, and confirms the messages that follow.</summary>
    protected void Reconnect()
    {
        WaitForMessage();
        Driver.Server.Start();
        for (var messages = 0; IsOpen<GUIWaitingPopup>() || GameState.Message != null; Run(10))
        {
            if (GameState.Message == null)
                continue;
            Assert.True(++messages <= 3, $"The messages do not end: {GameState.Message}");
            Tap("OnOk");
        }
        AssertOnlyConnectionErrors();
    }
}
