using Korvat.Core;
using Stage;

namespace Talvo.DevTools.Gallery;

/// <summary>Boots the game and opens the widget gallery in place of the first run.</summary>
public sealed class GalleryLauncher : Script
{
    protected override void OnStart() => Scenes.Load("Boot");

    protected override void OnFrame()
    {
        if (ServiceLocator.Find<GameService>() is not { } game)
            return;
        game.StartsRuns = false;
        if (!game.IsInitialized())
            return;
        Enabled = false;
        new GalleryController(new()).Show(alignZpos: true);
    }
}
