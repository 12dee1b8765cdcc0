using Korvat.Utils;
using Stage;
using Talvo.GUI;

namespace Talvo.DevTools.Gallery;

/// <summary>Boots the game and opens the widget gallery in place of the hub.</summary>
public sealed class GalleryLauncher : Script
{
    protected override void OnStart() => Scenes.Load("Boot");

    protected override void OnFrame()
    {
        if (MainNavigatorController.Instance?.GuiTabChanger is not { ActualTab: not null } tabs)
            return;

        Enabled = false;
        TaskRunner.Run(tabs.CloseActualTabAsync());
        new GalleryController(new()).Show(alignZpos: true);
    }
}
