/*
 * Builds the templates of the badge, the item card and the item pack card. Each Build binds
 * widgets to the fields of its view type, so texts, icons and taps come from the view's data. The
 * item card also hands its view the objects that the view works with later: the frame renderer, a
 * sprite for each rarity and two parents for effects.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

internal sealed class BadgeTemplate : ViewTemplate<GUIBadge>
{
    protected override Vector2? Size => Places.Badge.Size;

    protected override void Build() => Root.Badge(Row(view => view.Fields).Amount, Root.Area).Popping();
}

internal sealed class ItemCardTemplate : ViewTemplate<GUIItemDisplay>
{
    private ScreenSprites _sprites = null!;

    protected override Vector2? Size => Places.CardSize;

    public override async Task AddTo(ContentBuilder content)
    {
        // Build cannot await, so the sprites must be here before the base method runs.
        _sprites = (await content.Of<ScreenKit>()).Sprites;
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // This group is made before the card and the claim group after it, because the glow
        // belongs behind the card and the flash over it.
        View.VFX_ClaimableParent = Root.Group(Root.Area).Named("Highlight").Rect;
        var card = Root.Card(CardRarity.Common, fields.Icon, Root.Area, LabelText.Localized(fields.Amount));
        View.Frame = card.Get<SpriteRenderer>();
        // The sprites follow the order of the enum's values, so a new rarity gets its frame
        // without a change here.
        View.Frames = [.. Enum.GetValues<CardRarity>().Select(rarity => _sprites.Card(rarity).Sprite)];
        View.VFX_ClaimParent = Root.Group(Root.Area).Named("Claim").Rect;
        Root.BadgeSlot(fields.Badge);
        Root.Group(Root.Area).Tappable(fields.OnBackground);
    }
}

internal sealed class ItemPackCardTemplate : ViewTemplate<GUIItemPackDisplay>
{
    protected override Vector2? Size => new(288);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        Root.Image(fields.Icon, Top(0, 16, 200, 200));
        var strip = Root.Plate(ScreenColors.Ink9.Fade(0.85f), Bottom(0, 36, 252, 52)).ShownBy(fields.Amount);
        strip.Value(fields.Amount, Center(0, 0, 228, 62), HorizontalAlign.Center).Sized(46);
        Root.Group(Root.Area).Tappable(fields.OnBackground);
    }
}
