using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Utils;
using Stage;
using Talvo.GUI;
using Talvo.Rendering;

namespace Talvo.Automation;

/// <summary>
/// Takes a prepared player straight to the hub: it confirms the age gate and keeps unread news from opening. For every player it skips the
/// device benchmark. It wraps the input device, which every host reads once a frame.
/// </summary>
internal sealed class StartupPrompts(IInputDevice device, PreparedPlayer player) : IInputDevice
{
    private GUIManager? _gui;

    public bool AreSkipped { get; set; } = player != PreparedPlayer.New;

    /// <summary>If false, the game starts at high quality on any machine.</summary>
    public bool RunsBenchmark { get; set; }

    private static object? TopScreen => ServiceLocator.Find<GUIManager>()?.OpenAllGUIs.LastOrDefault()?.Controller;

    public InputFrame Read()
    {
        if (!RunsBenchmark && !GameState.IsReady && TopScreen is DataLoaderController)
            Preferences.SetInt(BenchmarkManager.PlayerPrefKeys.IS_BENCHMARK_DONE, 1);
        if (AreSkipped && !GameState.IsReady)
            Skip();
        return device.Read();
    }

    /// <summary>The tutorial service switches the news on just before the navigator opens.</summary>
    private static void SkipNews(GUIBase view)
    {
        if (view is GUIMainNavigator)
            ServiceLocator.Get<NewsService>().NeedToStartNews = false;
    }

    private void Skip()
    {
        switch (TopScreen)
        {
            case GdprAgeSelectController gate when gate.GetSelectedAge() > 0:
                TaskRunner.Run(gate.OnConfirmClicked(this));
                break;
            case DataLoaderController when _gui != ServiceLocator.Get<GUIManager>():
                _gui = ServiceLocator.Get<GUIManager>();
                _gui.ScreenOpened.AddListener(SkipNews);
                break;
        }
    }
}
