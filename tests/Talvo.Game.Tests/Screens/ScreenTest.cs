using System.Runtime.CompilerServices;
using Korvat.GUIEngine;
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo.Game.Tests.Screens;

/// <summary>Base class for tests that use the GUI of the loaded, idle game as a player would.</summary>
public abstract class ScreenTest : GameTest
{
    private const int SettleFrames = 10;

    protected ScreenTest(PreparedPlayer player = PreparedPlayer.Trained)
        : base(player) => WaitUntilIdle();

    protected static GUIManager Gui => ServiceLocator.Get<GUIManager>();

    /// <summary>Waits for the entrance animations, taps the control with that name, and waits until closed views have faded out.</summary>
    protected void Tap(string name, SceneObject? within = null)
    {
        Run(SettleFrames, seconds: 0.03f);
        Driver.Input.Tap(GuiActions.PositionOf(name, within));
        Run(2 * SettleFrames);
    }

    /// <summary>Enables interstitial ads, which the balance disables by default.</summary>
    /// <param name="afterRuns">The number of runs without an interstitial.</param>
    protected static void EnableInterstitials(int afterRuns) =>
        IntValue(ServiceLocator.Get<BalanceService>().General[General.MinPlayCountForVideo]) = afterRuns;

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = $"<{nameof(GeneralData.IntValue)}>k__BackingField")]
    private static extern ref int IntValue(GeneralData row);

    protected void Resize(int width, int height)
    {
        Driver.Input.Size = (width, height);
        Run(2);
    }

    /// <summary>Advances the clock to that server time in one frame.</summary>
    protected static void SkipTo(DateTime time)
    {
        Run(1, (float)(time - ServiceLocator.Get<TimeService>().GetServerTime()).TotalSeconds);
        Run();
    }

    /// <summary>Runs the action in each of the game's languages.</summary>
    protected static void InEveryLanguage(Action<string> action)
    {
        var localization = ServiceLocator.Get<LocalizationService>();
        foreach (var language in localization.SelectableLanguages)
        {
            Finish(localization.ChangeLocalization(language));
            action(language.LanguageCode);
        }
    }
}
