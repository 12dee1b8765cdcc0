using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Utils;
using Stage;
using Talvo.GUI;

namespace Talvo.Automation;

/// <summary>
/// Takes a prepared player straight to the hub: it confirms the age gate and keeps unread news from opening. It wraps the input device,
/// which every host reads once a frame.
/// </summary>
internal sealed class StartupPrompts(IInputDevice device, PreparedPlayer player) : IInputDevice
{
    private AccountService? _account;

    public bool AreSkipped { get; set; } = player != PreparedPlayer.New;

    public InputFrame Read()
    {
        if (AreSkipped && !GameState.IsReady)
            Skip();
        return device.Read();
    }

    private void Skip()
    {
        switch (ServiceLocator.Find<GUIManager>()?.OpenAllGUIs.LastOrDefault()?.Controller)
        {
            case GdprAgeSelectController gate when gate.GetSelectedAge() > 0:
                TaskRunner.Run(gate.OnConfirmClicked(this), continueOnCapturedContext: true);
                break;
            case DataLoaderController when _account != ServiceLocator.Get<AccountService>():
                _account = ServiceLocator.Get<AccountService>();
                _account.OnUserLoggedIn.AddListener(() => ServiceLocator.Get<NewsService>().NeedToStartNews = false);
                break;
        }
    }
}
