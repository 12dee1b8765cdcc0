using System.Runtime.CompilerServices;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Stage;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>
/// Opens views in their various states through the real controllers, as a <see cref="PreparedPlayer.Veteran"/>. <c>./look screens</c> saves
/// a screenshot of each state, and a test checks its layout in every language. Tours run one after another in the same game, so each
/// starts at the hub and must return there.
/// </summary>
internal abstract class ScreenTour
{
    /// <summary>The wait for a view that is updated or whose entrance animations are short.</summary>
    protected const float ShortSettleSeconds = 0.6f;

    private const float TimeoutSeconds = 120;
    private const float TapTimeoutSeconds = 5;

    /// <summary>The default wait for a view's entrance animations and counters to finish.</summary>
    private const float SettleSeconds = 1.2f;

    private readonly List<string> _defects = [];

    public static IEnumerable<string> Names => Types.Select(type => type.Name).Order();

    protected static GUIService Gui => ServiceLocator.Get<GUIService>();

    protected TourHost Host { get; private set; } = null!;

    private static IEnumerable<Type> Types =>
        typeof(ScreenTour).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ScreenTour)));

    /// <exception cref="InvalidOperationException">There is no such tour, a step has failed, or a view has layout defects.</exception>
    public static async Task Play(string name, TourHost host)
    {
        var type = Types.FirstOrDefault(type => type.Name == name) ?? throw new InvalidOperationException($"There is no tour '{name}'.");
        var tour = (ScreenTour)Activator.CreateInstance(type)!;
        tour.Host = host;
        await tour.Run();
        if (tour._defects.Count > 0)
            throw new InvalidOperationException(string.Join('\n', ["The layout has defects:", .. tour._defects.Distinct()]));
    }

    protected abstract Task Run();

    /// <summary>Waits for the view, lets it settle, saves "ViewClass-state.png" and checks the view's layout.</summary>
    protected async Task Show<TView>(string state, float settleSeconds = SettleSeconds)
        where TView : GUIBase
    {
        await Until(() => Find<TView>() != null, $"{typeof(TView).Name} to open");
        await Wait.RealSeconds(settleSeconds);
        var name = $"{typeof(TView).Name}-{state}";
        await Host.SaveScreenshot(name);
        var view = Find<TView>() ?? throw new InvalidOperationException($"{name}: the view closed before its screenshot.");
        if (Host.ChecksLayout)
            _defects.AddRange(LayoutCheck.Find(view.SceneObject).Select(defect => $"{name}: {defect}"));
    }

    protected static Task Closed<TView>()
        where TView : GUIBase => Until(() => Find<TView>() == null, $"{typeof(TView).Name} to close");

    /// <summary>Taps the control with a real pointer event, as soon as a tap would reach it.</summary>
    protected async Task Tap(string control)
    {
        var deadline = Clock.RealTime + TapTimeoutSeconds;
        while (!TryTap(control, isLastTry: Clock.RealTime > deadline))
            await Wait.NextFrame;
        await Until(() => !Host.Input.IsBusy);
        await Wait.NextFrame;
    }

    protected static async Task Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string description = "")
    {
        for (var deadline = Clock.RealTime + TimeoutSeconds; !condition(); await Wait.NextFrame)
            if (Clock.RealTime > deadline)
                throw new InvalidOperationException($"Timed out waiting for {description}.");
    }

    /// <summary>Returns the active view of that class, which may also be a card inside another view, or null.</summary>
    protected static TView? Find<TView>()
        where TView : GUIBase => ServiceLocator.Get<GUIManager>().SceneObject.GetInChildren<TView>();

    protected static string Localize(string key) => ServiceLocator.Get<LocalizationService>().Localize(key);

    private bool TryTap(string control, bool isLastTry)
    {
        try
        {
            Host.Input.Tap(GuiActions.PositionOf(control));
            return true;
        }
        catch (InvalidOperationException) when (!isLastTry)
        {
            return false;
        }
    }
}
