/*
 * Assembles three scenes and adds them to the resources: Boot, BossFight and Main. Boot and
 * BossFight each get their own Bootstrapper with a cover canvas, and BossFight adds a root for the
 * fight itself. Main holds the app context, wired here to its configurations, services and GUI,
 * beside the support chat receiver and the map-editor presets.
 */
using Korvat.Json;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Screen;
using Talvo.DevTools.Views;
using Talvo.Notifications;

namespace Talvo.Content.Scenes;

/// <summary>The boot scene and the game's main scene.</summary>
internal sealed class GameScenes : IContentProvider
{
    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        content.Resources.Add("scenes/Boot", new SceneAsset { Roots = { CreateBootstrapper(kit) } });

        var bossFights = SceneObject.Template(nameof(BossFightScene));
        bossFights.Add<BossFightScene>();
        content.Resources.Add("scenes/BossFight", new SceneAsset { Roots = { CreateBootstrapper(kit), bossFights } });

        // The services are components of the same object as the context, and the GUI is its child,
        // so the context's references all stay within one root of the scene.
        var root = SceneObject.Template(nameof(TalvoAppContext));
        var context = root.Add<TalvoAppContext>();
        // The two configurations differ only in their name and in the level of the root logger.
        context._debugConfig = Configuration("debug", "all");
        context._releaseConfig = Configuration("release", "info");
        context._localNotificationService = root.Add<TalvoLocalNotificationService>();
        context._backendHelper = root.Add<BackendHelper>();
        context._socialService = root.Add<TalvoSocialService>();
        context._guiManager = GuiRoot.Create();
        // The GUI keeps its local pose and takes it relative to the new parent, rather than being
        // adjusted to stay where it was in the world.
        context._guiManager.Transform.SetParent(root.Transform, keepWorldPose: false);
        var supportChat = SceneObject.Template(nameof(SupportChatCallback));
        supportChat.Add<SupportChatCallback>();
        content.Resources.Add("scenes/Main", new SceneAsset { Roots = { root, supportChat, DevToolContent.CreatePresets() } });
    }

    /// <summary>
    /// Each scene gets a template of its own, because an instantiated copy would start the game while it is being packed.
    /// </summary>
    private static SceneObject CreateBootstrapper(ScreenKit kit)
    {
        var cover = CreateCover(kit);
        var boot = SceneObject.Template("Bootstrapper");
        cover.Transform.SetParent(boot.Transform, keepWorldPose: false);
        // The bootstrapper gets the canvas of its own child, so each scene's cover belongs to that
        // scene alone.
        boot.Add<Bootstrapper>()._loadingScreenCanvas = cover;
        return boot;
    }

    /// <summary>The host program supplies the server address, and writes the "console" appender's lines to log.txt.</summary>
    private static TextAsset Configuration(string name, string level)
    {
        // The root logger refers to its appender by key, so "console" in the array must match the
        // key under "appenders". The "type" value is a separate setting that happens to have the
        // same text.
        JObject logging = new()
        {
            ["appenders"] = new JObject { ["console"] = new JObject { ["type"] = "console" } },
            ["root"] = new JObject
            {
                ["level"] = level,
                ["appenders"] = new JArray { "console" },
            },
        };
        return new(new JObject { ["logging"] = logging }.ToJson()) { Name = $"{name} configuration" };
    }

    /// <summary>An opaque canvas that hides the window while a scene loads.</summary>
    private static Canvas CreateCover(ScreenKit kit)
    {
        // The fill is centred and far exceeds the reference size of 1125 by 2436, so it still
        // reaches the edges when the window's proportions differ.
        const float largerThanAnyWindow = 6000;
        var cover = kit.Begin("Blind", 1370, 2436);
        cover.Fill(ScreenColors.Ink9, Placement.Center(0, 0, largerThanAnyWindow, largerThanAnyWindow));
        var canvas = cover.Add<Canvas>();
        (canvas.ReferenceSize, canvas.Order) = (new(1125, 2436), 30);
        return canvas;
    }
}
