using Stage;

namespace Talvo.Automation;

/// <summary>
/// A new player who does only what the screen asks for: the gesture that is shown, a tap at the middle of the ring, or, where no ring is
/// drawn, a tap on the control that stands out. It knows nothing of the order of the tutorials.
/// </summary>
/// <param name="usesKeys">True to use the mouse only where no key works; false to use only the mouse.</param>
internal sealed partial class Newcomer(VirtualInput input, bool usesKeys)
{
    /// <summary>If an input changes nothing for this long, the player makes it again.</summary>
    private const float RetrySeconds = 3;

    private const string FreeHub = "hub";

    private string? _lastPrompt;

    /// <summary>How long the player waits for a prompt's text to appear. Text is typed faster during a run.</summary>
    private static float ReadingSeconds => GameState.Run == null ? 2.2f : 0.9f;

    /// <summary>Plays until the hub is free of tutorials and popups.</summary>
    public async Task Play(Func<string, Task> saveScreenshot)
    {
        var count = 0;
        while (await WaitForPrompt() is { } prompt)
        {
            await saveScreenshot($"{++count:00}-{prompt.Name}");
            await Follow(prompt);
        }
        await saveScreenshot($"{++count:00}-{FreeHub}");
    }

    /// <summary>Returns the next prompt that differs from the last one, or null when the hub has no tutorial or popup left.</summary>
    public async Task<TutorialPrompt?> WaitForPrompt()
    {
        while (true)
        {
            await Wait.NextFrame;
            if (FindPrompt() is not { } prompt || await Changes(prompt, ReadingSeconds))
                continue;
            if (prompt.Name == FreeHub)
                return null;
            if (prompt.Name != _lastPrompt)
                return FindPrompt();
            await Follow(prompt);
        }
    }

    public async Task Follow(TutorialPrompt prompt)
    {
        _lastPrompt = prompt.Name;
        prompt.Respond?.Invoke(input);
        await Wait.Until(() => !input.IsBusy);
        await Changes(prompt, RetrySeconds);
    }

    private async Task<bool> Changes(TutorialPrompt prompt, float withinSeconds)
    {
        var deadline = Clock.RealTime + withinSeconds;
        while (FindPrompt()?.Name == prompt.Name)
        {
            if (Clock.RealTime > deadline)
                return false;
            await Wait.NextFrame;
        }
        return true;
    }
}
