using Korvat.GUIEngine.Components;

namespace Talvo.Game.Tests.Screens.Desk;

/// <summary>Base class for the tests of the screens behind the top bar's buttons.</summary>
public abstract class DeskTest : ScreenTest
{
    protected static TView? Find<TView>()
        where TView : GUIBase => Gui.OpenAllGUIs.OfType<TView>().FirstOrDefault();

    /// <summary>Returns the texts of the active labels below an object.</summary>
    protected static List<string> TextsOf(Component root)
    {
        List<TextLabel> labels = [];
        root.SceneObject.GetAllInChildren(labels);
        return labels.ConvertAll(label => label.PlainText);
    }

    protected void TapAll(params string[] controls)
    {
        foreach (var control in controls)
            Tap(control);
    }

    protected void Restart()
    {
        RestartProgram();
        WaitUntilIdle();
    }

    /// <summary>Starts the stopped server and confirms messages until the topmost view is of the given class.</summary>
    protected void Reconnect<TView>()
    {
        WaitForMessage();
        Driver.Server.Start();
        WaitFor(() =>
        {
            if (GameState.Message != null)
                DismissMessage(cancels: true);
            return Gui.OpenAllGUIs.Last() is TView;
        });
        AssertOnlyConnectionErrors();
    }
}
