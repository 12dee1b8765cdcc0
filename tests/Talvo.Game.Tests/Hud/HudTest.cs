using Talvo.Game.Tests.Screens;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Game.Tests.Hud;

/// <summary>Base class for tests that read and tap the screens of a run.</summary>
public abstract class HudTest : ScreenTest
{
    protected static IngameFields Fields => Gui.Get<GUIIngameBase>()!.Fields.DataRow;

    /// <summary>Starts a run in which nothing can hit the runner. It is an endless run unless a mode is given.</summary>
    protected GameLogicBase StartSafeRun(Action<InGameData>? change = null, GmBase? mode = null)
    {
        var run = StartFreeRun(seed: 1, change, mode ?? FreeRuns.Endless(Definitions.GameEnvironmentType.Venice));
        run._character.SetCharacterProtection(true);
        Run(2);
        return run;
    }

    /// <summary>Returns the texts that the player can see on or below the active objects with that name.</summary>
    protected static string[] TextsOf(string name)
    {
        var labels = new List<TextLabel>();
        Gui.SafeArea.SceneObject.GetAllInChildren(labels);
        return [.. labels.Where(label => IsBelow(label.Transform)).Select(label => label.PlainText)];

        bool IsBelow(Transform? node) => node != null && (node.Name == name || IsBelow(node.Parent));
    }

    protected static string? TextOf(string name) => TextsOf(name).SingleOrDefault();

    protected static bool IsShown(string name) => Gui.SafeArea.SceneObject.FindInChildren(name)?.IsActiveInHierarchy == true;

    protected static bool IsOpen<TView>() => GuiActions.IsOpen(typeof(TView).Name);

    protected static void RunFor(float seconds) => Run((int)MathF.Round(seconds / Clock.FixedDelta));
}
