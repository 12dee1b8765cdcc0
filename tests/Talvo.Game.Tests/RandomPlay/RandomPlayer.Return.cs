using Korvat.GUIEngine;
using Talvo.GUI;
using Talvo.Tutorials;

namespace Talvo.Game.Tests.RandomPlay;

/// <content>Finds the way back to the hub with taps and keys only.</content>
internal sealed partial class RandomPlayer
{
    private const int MaxAttempts = 300;
    private const int PromptTimeoutSeconds = 300;

    private readonly Newcomer _newcomer = new(driver.Input, usesKeys: true);

    private static bool IsAtAgents => MainNavigatorController.Instance?.GuiTabChanger.ActualTabType == typeof(InventoryAgentsController);

    /// <summary>Whether a tutorial may hold the player, who then cannot reach the hub.</summary>
    public static bool HasPendingTutorials =>
        !GameState.IsReady || !ServiceLocator.Get<TutorialService>().IsCompleted((TutorialType)TutorialService.AllTutorials);

    /// <summary>Follows some of the tutorials' prompts.</summary>
    public void FollowPrompts(int count)
    {
        Calm();
        for (var i = 0; i < count; i++)
        {
            var waiting = _newcomer.WaitForPrompt();
            Await(waiting, "There is no prompt to follow.");
            if (waiting.Result is not { } prompt)
                return;
            Record($"follow {prompt.Name}");
            Await(_newcomer.Follow(prompt), $"The prompt {prompt.Name} cannot be followed.");
        }
    }

    /// <summary>Leaves whatever is open, and opens and closes another page to see that the hub takes input.</summary>
    public void ReturnToHub()
    {
        Calm();
        Reach(IsHubFree, Leave, "The hub cannot be reached.");
        Reach(() => IsAtAgents, () => TapOrLeave("ButtonInventory"), "The agents' page cannot be opened.");
        Reach(IsHubFree, () => TapOrLeave("ButtonAgency"), "The agents' page cannot be left.");
    }

    /// <summary>False while a popup is open, even if it is hidden, and while one is about to open.</summary>
    private bool IsHubFree()
    {
        Run(40);
        return GameState.IsAtHub
            && FindReachable().Exists(control => control.Name == "ButtonInventory")
            && !ServiceLocator.Get<GUIManager>().OpenAllGUIs.Any(view => view.NeedFullscreenPopupBg);
    }

    private void Reach(Func<bool> isThere, Action attempt, string failure)
    {
        for (var attempts = 0; !isThere(); attempts++)
        {
            Assert.True(attempts < MaxAttempts, failure);
            if (FrameLoop.IsQuitting)
                Restart();
            attempt();
            RunUntilInputIsMade();
            Run(20);
        }
    }

    private void Leave()
    {
        var quit = FindReachable().Find(control => GameState.IsRunning && control.Name is ("OnMainMenu" or "OnYes"));
        if (quit != null && _random.Next(2) == 0)
            Tap(quit);
        else if (_random.Next(2) == 0)
            TapControl();
        else
            Press(KeyCode.Escape);
    }

    /// <summary>Taps the control, or leaves the popup that covers it.</summary>
    private void TapOrLeave(string control)
    {
        if (FindReachable().Find(reachable => reachable.Name == control) is { } shown)
            Tap(shown);
        else
            Leave();
    }

    private void Await(Task work, string failure)
    {
        var deadline = Clock.RealTime + PromptTimeoutSeconds;
        while (!work.IsCompleted)
        {
            Assert.True(Clock.RealTime < deadline, failure);
            Run(1);
        }
        work.GetAwaiter().GetResult();
    }
}
