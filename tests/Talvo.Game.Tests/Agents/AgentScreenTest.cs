using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Game.Tests.Store;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Game.Tests.Agents;

/// <summary>Base class for tests of the agents tab. The player owns the first two agents, and the first is selected.</summary>
public abstract class AgentScreenTest : StoreTest
{
    private const int SettleFrames = 45;

    protected static List<CharacterSkin> Agents => ServiceLocator.Get<GUIService>().SortedCharacterSkins;
    protected static CharacterRenderer Renderer => ServiceLocator.Get<GUIService>().GetCharacterRenderer();
    protected static GUIInventoryAgents View => Find<GUIInventoryAgents>()!;
    protected static int ShownIndex => ((InventoryAgentsController)View.Controller!).FindCurrentCharacterIndex();

    protected static T? Find<T>()
        where T : GUIBase => ServiceLocator.Get<GUIManager>().SceneObject.GetInChildren<T>();

    protected static string Skill(int index) => $"SkillPrefab(Clone){index}/OnBackground";

    /// <summary>The animator state of the agent's menu model.</summary>
    protected static string AnimationOf(CharacterSkin agent) =>
        Renderer.SceneObject.FindInChildren($"GUI_Agent_{(CharacterSkinType)agent.ID}(Clone)")!.GetInChildren<Animator>()!.GetState()!.Name;

    protected void OpenTab()
    {
        Tap("ButtonInventory");
        WaitFor(() => Find<GUIInventoryAgents>() != null);
        Run(SettleFrames);
    }

    /// <summary>Taps the control as soon as a tap would reach it.</summary>
    protected void Tap(string control, int times = 1)
    {
        WaitFor(() => TryLocate(control) != null, control);
        Run(SettleFrames);
        var position = GuiActions.PositionOf(control);
        for (var i = 0; i < times; i++)
        {
            Driver.Input.Tap(position);
            Run(6);
        }

        Run(SettleFrames);
    }

    /// <summary>Drags across the agent by a fraction of the window's width.</summary>
    protected void Drag(float travel, int frames)
    {
        var start = new Vector2(Screen.Width * (0.5f - travel / 2), Screen.Height * 0.55f);
        Driver.Input.Drag(start, start + new Vector2(travel * Screen.Width, 0), frames);
        Run(frames + SettleFrames);
    }

    private static Vector2? TryLocate(string control)
    {
        try
        {
            return GuiActions.PositionOf(control);
        }
        catch (InvalidOperationException)
        {
            return null;
        }
    }
}
