/*
 * Turns tutorial progress into analytics events through a single shared instance. TutorialService
 * reports starts, completions and quits; TrackSubStep uses the same event name as whole-tutorial
 * progress, told apart by its SubStep entry. The public methods build the event data as strings
 * and hand it to Send, which adds the duration and forwards it to the analytics service.
 */
using Korvat.Analytics;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;

namespace Talvo.Tutorials;

/// <summary>Reports the progress of the tutorials as analytics events.</summary>
public sealed class TutorialAnalyticsTracker
{
    public enum TutorialState
    {
        Started,
        StepStarted,
        StepCompleted,
        Completed,
        WrongInputReceived,
        Died,
    }

    public static TutorialAnalyticsTracker Instance { get; } = new();

    public void Track(TutorialType type, TutorialState state, int seconds)
    {
        Log.Debug("Tutorial Track step: {0} {1} {2}s", type, state, seconds);
        Send("Tutorial", new() { ["Step"] = $"{type}", ["State"] = $"{state}" }, seconds);
    }

    /// <param name="eventType">The input that the player made, if any.</param>
    public void TrackSubStep(
        TutorialType type,
        TutorialState state,
        IngameTutorialStep.Events currentTutorialEvent,
        int seconds,
        IngameTutorialStep.Events eventType
    )
    {
        JObject data = new()
        {
            ["Step"] = $"{type}",
            ["State"] = $"{state}",
            ["SubStep"] = $"{currentTutorialEvent}",
        };
        // None means that there was no input, so the key is left out rather than sent as "None".
        if (eventType != IngameTutorialStep.Events.None)
            data["UserInput"] = $"{eventType}";
        Send("Tutorial", data, seconds);
    }

    public void TrackQuit(TutorialType type, IngameTutorialStep.Events subStep, int seconds)
    {
        JObject data = new() { ["Step"] = $"{type}" };
        if (subStep != IngameTutorialStep.Events.None)
            data["SubStep"] = $"{subStep}";
        Send("TutorialQuit", data, seconds);
    }

    /// <summary>The service is looked up each time, because a restart of the game replaces it.</summary>
    private static void Send(string eventName, JObject data, int seconds)
    {
        // A duration of 0 is left out: a Started event carries none, nor does a tutorial completed
        // in 0.8 s, which the cast to int makes 0.
        if (seconds > 0)
            data["Duration"] = seconds;
        ServiceLocator.Get<AnalyticsService>().TrackEvent(eventName, data);
    }
}
