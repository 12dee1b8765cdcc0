using Korvat.Localization;
using Talvo.Automation.Tours;

namespace Talvo.Game.Tests;

public sealed class ScreenTourTests() : GameTest(PreparedPlayer.Veteran)
{
    /// <summary>The narrowest window that views are laid out for, at a third of its size.</summary>
    private static readonly (int, int) NarrowWindow = (375, 812);

    /// <summary>Size of a window in which pages have their maximum width.</summary>
    private static readonly (int, int) WideWindow = (540, 960);

    public static TheoryData<string> Tours => [.. ScreenTour.Names];

    [Theory]
    [MemberData(nameof(Tours))]
    public void Every_state_of_a_view_is_laid_out_properly_in_every_language(string tour)
    {
        WaitUntilIdle();
        var host = new TourHost(Driver.Input, SaveScreenshot: _ => Task.CompletedTask);
        var languages = ServiceLocator.Get<LocalizationService>().SelectableLanguages.Select(language => language.LanguageCode);
        foreach (var (size, language) in languages.Select(language => (NarrowWindow, language)).Append((WideWindow, "de")))
        {
            Driver.Input.Size = size;
            Run();
            Finish(GameActions.SetLanguage(language));
            var playing = ScreenTour.Play(tour, host);
            while (!playing.IsCompleted)
                Run();
            Finish(playing);
        }
    }
}
