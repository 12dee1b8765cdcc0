/*
 * Builds two displays of agents: a card with portrait, level and badge, and a wide strip with
 * portrait, name and four skill slots. Each has a fixed size and a tap area over its whole surface
 * that is bound to OnBackground.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class AgentCardTemplate : ViewTemplate<GUICharacterDisplay>
{
    /// <summary>Keeps the number legible on the small cards of the agents tab.</summary>
    private const float BadgeScale = 1.5f;

    protected override Vector2? Size => Places.CardSize;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var card = Root.EmptyCard(CardRarity.Rare, Root.Area);
        var bust = Bottom(0, 24, 228, 228);
        // Silhouette and portrait share one place, so only one of them should be shown. The lock
        // is a child of the silhouette and therefore appears and disappears with it.
        card.Image(fields.Silhouette, bust).Tinted(new(0.04f, 0.1f, 0.32f)).Hidden().Image(ScreenIcon.Lock, Center(0, -6, 84, 84));
        card.Image(fields.Icon, bust);
        var rank = card.Sprite(ScreenSprite.Shield, BottomRight(-14, -14, 92, 116)).ShownBy(fields.LevelComponent);
        rank.Outlined(fields.Level, Center(0, 3, 84, 72)).Sized(54);
        Root.Slot<BadgeDisplaySlot>(fields.Badge, TopRight(-18, -18, 84, 84), BadgeScale);
        Root.Group(Root.Area).Tappable(fields.OnBackground);
    }
}

internal sealed class AgentStripTemplate : ViewTemplate<GUITopbarInfoDisplay>
{
    private const float TileSize = 120;

    protected override Vector2? Size => new(Places.ColumnWidth, 144);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var place = Root.Group(Root.Area).Widening();
        var strip = place.Well(place.Area);
        strip.Image(fields.CharacterIcon, Left(18, 0, 132, 132));
        strip.Title(fields.CharacterName, Left(168, 0, 300, 132), HorizontalAlign.Left).Wrapped();
        strip.Group(strip.Area).Tappable(fields.OnBackground);
        (View.SkillDisplaySlot1, View.SkillDisplaySlot2, View.SkillDisplaySlot3, View.SkillDisplaySlot4) = (
            Tile(0),
            Tile(1),
            Tile(2),
            Tile(3)
        );

        // Tiles are 120 wide with gaps of 18, so their centres lie at 24, 162, 300 and 438 from
        // the strip's middle, to the right of the name.
        SkillDisplaySlot Tile(int index) => strip.SkillSlot(Center(24 + index * (TileSize + 18), 0, TileSize, TileSize));
    }
}
