/*
 * Checks a skill tile by itself, outside a run. The constructor leaves the hub and adds an empty
 * slot to the safe area, and each test fills that slot through Show before it looks for parts of
 * the tile by name.
 */
using Talvo.Events;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Game.Tests.Hud;

public sealed class SkillTileTests : HudTest
{
    private readonly SkillDisplaySlot _slot;

    public SkillTileTests()
    {
        Finish(GameActions.LeaveHub());
        _slot = new SceneObject("Slot", Gui.SafeArea, isLayout: true).Add<SkillDisplaySlot>();
    }

    private static CharacterSkin Owned => GameState.Me.Settings.SelectedCharacter;

    [Fact]
    public void The_skill_of_an_agent_that_the_player_lacks_is_locked_only_if_the_lock_is_checked()
    {
        var stranger = GameState.Me.Inventory.GetCharaterSkin((uint)CharacterSkinType.Yarla2)!;

        // The first two cases differ only in the lock check, the first and third only in who owns
        // the agent, so the lock needs both conditions.
        Assert.All(
            new (CharacterSkin Agent, bool Checks, bool IsLocked)[]
            {
                (stranger, true, true),
                (stranger, false, false),
                (Owned, true, false),
            },
            test =>
            {
                Show(test.Agent, test.Checks);
                Assert.Equal((test.IsLocked, !test.IsLocked), (IsShown("Locked"), IsShown("Level")));
            }
        );
    }

    [Fact]
    public void Only_an_upgrade_of_its_own_skill_plays_the_effect()
    {
        const string effect = GUIAnimationStrings.SKILLDISPLAY_UPGRADE + "(Clone)";
        var upgraded = EventLocator.Find<UserEvents>().ItemUpgraded;
        Show(Owned, checksLock: true);

        // Show displays ability 0, so an upgrade of ability 1 of the same agent must leave the
        // tile alone.
        upgraded.Raise(Owned, Owned.Abilities[1].BalanceReference.ID, 1);
        Assert.False(IsShown(effect));
        upgraded.Raise(Owned, Owned.Abilities[0].BalanceReference.ID, 1);
        Assert.True(IsShown(effect));

        RunFor(2.1f);
        Assert.False(IsShown(effect));
    }

    private void Show(CharacterSkin agent, bool checksLock) =>
        _slot.UpdateModel(
            new(0, agent, showUpgradable: true, isProgressVisible: false, needUpgradeVFX: true, needLevel: true, checksLock, null)
        );
}
