using Talvo.Tutorials;

namespace Talvo.Game.Tests.Tutorials;

/// <summary>
/// Base class for tests that start with an empty data folder, and play as a <see cref="Automation.Newcomer"/> who gets all tutorials.
/// </summary>
public abstract class NewcomerTest : GameTest
{
    private const int MaxPrompts = 300;

    protected const TutorialType AllTutorials = (TutorialType)TutorialService.AllTutorials;

    protected NewcomerTest()
        : base(PreparedPlayer.New)
    {
        Newcomer = new(Driver.Input, usesKeys: true);
        Driver.Server.EnabledTutorials = AllTutorials;
        Driver.AutoPlay.SkipsCinematics = false;
    }

    /// <summary>The names of the prompts that the player has met.</summary>
    protected List<string> Prompts { get; } = [];

    private protected Newcomer Newcomer { get; set; }

    /// <summary>Follows the prompts until one starts with that name, and returns it unanswered.</summary>
    private protected TutorialPrompt PlayUntil(string name)
    {
        while (true)
        {
            var prompt = NextPrompt();
            Assert.True(prompt != null, $"The tutorials ended without {name}: {string.Join(' ', Prompts)}");
            if (prompt.Name.StartsWith(name))
                return prompt;
            Follow(prompt);
        }
    }

    protected void PlayToFreeHub()
    {
        while (NextPrompt() is { } prompt)
            Follow(prompt);
    }

    /// <summary>Returns the next prompt, or null when the hub has no tutorial or popup left.</summary>
    private protected TutorialPrompt? NextPrompt()
    {
        Assert.True(Prompts.Count < MaxPrompts, $"The tutorials go in circles: {string.Join(' ', Prompts.TakeLast(10))}");
        var waiting = Newcomer.WaitForPrompt();
        WaitFor(() => waiting.IsCompleted, $"a prompt after {Prompts.LastOrDefault()}");
        var prompt = Finish(waiting);
        if (prompt != null)
            Prompts.Add(prompt.Name);
        return prompt;
    }

    private protected void Follow(TutorialPrompt prompt) => Finish(Newcomer.Follow(prompt));
}
