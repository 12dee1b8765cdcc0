/*
 * Paints the icons of ScreenIcon into one texture and cuts sprites out of it. The enum value alone
 * decides an icon's cell, and Paint and CreateSprite both ask CellOf, so drawing and lookup agree.
 * Paint scales each cell so that the drawing methods in Painters can work in a 100 by 100 box with
 * some room around it. Call CreateTexture first and pass its result to CreateSprite, which does no
 * painting itself.
 */
namespace Talvo.Art.Screen.Icons;

/// <summary>
/// Atlas of all icons in enum order, used by sprites and inline in text. Each icon is drawn in a 100 by 100 box and may slightly exceed it.
/// The atlas grows by rows.
/// </summary>
internal static class IconAtlas
{
    private const float Box = 100;
    /// <summary>
    /// Room on each side for outlines that leave the box. A cell therefore shows 112 units on 192
    /// pixels, about 1.71 pixels per unit.
    /// </summary>
    private const float Overhang = 6;
    private const int Cell = 192;
    /// <summary>
    /// The column count belongs to TextLabel, so changing it there moves the icons here too.
    /// </summary>
    private const int Width = Cell * TextLabel.IconsPerRow;

    /// <summary>
    /// GetValues sorts by value, so for non-negative values the last entry has the highest row.
    /// Height relies on that.
    /// </summary>
    private static readonly ScreenIcon[] Icons = Enum.GetValues<ScreenIcon>();
    /// <summary>
    /// Static fields are initialised in the order they are written, so this has to stay below
    /// Icons.
    /// </summary>
    private static readonly int Height = Cell * (CellOf(Icons[^1]).Row + 1);

    /// <summary>
    /// An enum value without an entry makes Paint throw a KeyNotFoundException, so add the entry
    /// together with the value. The order of entries has no effect on the atlas. Calls such as
    /// Gizmo(0) run once while the dictionary is built and supply the painting method. Keys skip
    /// index 1: KeySpecial uses 2 and KeyLegendary 3.
    /// </summary>
    private static readonly Dictionary<ScreenIcon, Action<Painter>> Painters = new()
    {
        [ScreenIcon.Coin] = CurrencyIcons.Coin,
        [ScreenIcon.Gem] = CurrencyIcons.Gem,
        [ScreenIcon.Bolt] = CurrencyIcons.Bolt("FFF07A", "FFB21E"),
        [ScreenIcon.Star] = CurrencyIcons.Star,
        [ScreenIcon.EmptyStar] = CurrencyIcons.EmptyStar,
        [ScreenIcon.Ticket] = CurrencyIcons.Ticket,
        [ScreenIcon.AgentCard] = CurrencyIcons.AgentCard,
        [ScreenIcon.Umbrella] = GadgetIcons.Umbrella,
        [ScreenIcon.Freezer] = GadgetIcons.Freezer,
        [ScreenIcon.Suitcase] = GadgetIcons.Suitcase,
        [ScreenIcon.Pigeon] = PigeonIcons.Plain,
        [ScreenIcon.Store] = MenuIcons.Store,
        [ScreenIcon.Agent] = MenuIcons.Agent,
        [ScreenIcon.Missions] = MenuIcons.Missions,
        [ScreenIcon.Agency] = MenuIcons.Agency,
        [ScreenIcon.League] = MenuIcons.League,
        [ScreenIcon.Ranking] = MenuIcons.Ranking,
        [ScreenIcon.Tasks] = OfficeIcons.Tasks,
        [ScreenIcon.Settings] = OfficeIcons.Settings,
        [ScreenIcon.Mail] = OfficeIcons.Mail,
        [ScreenIcon.News] = OfficeIcons.News,
        [ScreenIcon.Clock] = OfficeIcons.Clock,
        [ScreenIcon.Lock] = OfficeIcons.Lock,
        [ScreenIcon.Video] = SymbolIcons.Video,
        [ScreenIcon.Pause] = SymbolIcons.Pause,
        [ScreenIcon.Cross] = SymbolIcons.Cross,
        [ScreenIcon.Tick] = SymbolIcons.Tick,
        [ScreenIcon.Next] = SymbolIcons.Next,
        [ScreenIcon.Vacuum] = GearIcons.Vacuum,
        [ScreenIcon.RocketPack] = GearIcons.Rockets,
        [ScreenIcon.GlideSuit] = GearIcons.GlideSuit,
        [ScreenIcon.Car] = GearIcons.Car,
        [ScreenIcon.GizmoCommon] = SupplyIcons.Gizmo(0),
        [ScreenIcon.GizmoRare] = SupplyIcons.Gizmo(1),
        [ScreenIcon.GizmoEpic] = SupplyIcons.Gizmo(2),
        [ScreenIcon.GizmoLegendary] = SupplyIcons.Gizmo(3),
        [ScreenIcon.GearCommon] = SupplyIcons.Gear(0),
        [ScreenIcon.GearRare] = SupplyIcons.Gear(1),
        [ScreenIcon.GearEpic] = SupplyIcons.Gear(2),
        [ScreenIcon.GearLegendary] = SupplyIcons.Gear(3),
        [ScreenIcon.FlaskCommon] = SupplyIcons.Flask(0),
        [ScreenIcon.FlaskRare] = SupplyIcons.Flask(1),
        [ScreenIcon.FlaskEpic] = SupplyIcons.Flask(2),
        [ScreenIcon.FlaskLegendary] = SupplyIcons.Flask(3),
        [ScreenIcon.KeyCommon] = SupplyIcons.Key(0),
        [ScreenIcon.KeySpecial] = SupplyIcons.Key(2),
        [ScreenIcon.KeyLegendary] = SupplyIcons.Key(3),
        [ScreenIcon.Hat] = PersonalIcons.Hat,
        [ScreenIcon.NameTag] = PersonalIcons.NameTag,
        [ScreenIcon.PuzzlePiece] = PersonalIcons.PuzzlePiece,
        [ScreenIcon.Shoe] = GearIcons.Shoe,
        [ScreenIcon.Jump] = MoveIcons.Jump,
        [ScreenIcon.Slide] = MoveIcons.Slide,
        [ScreenIcon.Heart] = CurrencyIcons.Heart,
        [ScreenIcon.SpyBolt] = CurrencyIcons.Bolt("9CFAFF", "2A8CF0"),
        [ScreenIcon.Back] = SymbolIcons.Back,
        [ScreenIcon.Again] = SymbolIcons.Again,
        [ScreenIcon.Refresh] = SymbolIcons.Refresh,
        [ScreenIcon.Home] = SymbolIcons.Home,
        [ScreenIcon.Info] = SymbolIcons.Info,
        [ScreenIcon.Sort] = SymbolIcons.Sort,
        [ScreenIcon.List] = SymbolIcons.List,
        [ScreenIcon.Share] = SymbolIcons.Share,
        [ScreenIcon.Save] = SymbolIcons.Save,
        [ScreenIcon.Bin] = SymbolIcons.Bin,
        [ScreenIcon.Bell] = SettingIcons.Bell,
        [ScreenIcon.Music] = SettingIcons.Music,
        [ScreenIcon.Sound] = SettingIcons.Sound,
        [ScreenIcon.Language] = SettingIcons.Language,
        [ScreenIcon.Hand] = SettingIcons.Hand,
        [ScreenIcon.Code] = SettingIcons.Code,
        [ScreenIcon.Trophy] = OfficeIcons.Trophy,
        [ScreenIcon.Up] = ProgressIcons.Up,
        [ScreenIcon.Experience] = ProgressIcons.Experience,
        [ScreenIcon.TaskPoints] = ProgressIcons.TaskPoints,
        [ScreenIcon.NoAds] = ProgressIcons.NoAds,
        [ScreenIcon.ScoreBooster] = ProgressIcons.ScoreBooster,
        [ScreenIcon.DistanceBooster] = ProgressIcons.DistanceBooster,
        [ScreenIcon.Drone] = ObjectiveIcons.Drone,
        [ScreenIcon.Guard] = ObjectiveIcons.Guard,
        [ScreenIcon.SmashedCrate] = ObjectiveIcons.SmashedCrate,
        [ScreenIcon.ClassFast] = AgentIcons.ClassFast,
        [ScreenIcon.ClassNormal] = AgentIcons.ClassNormal,
        [ScreenIcon.ClassSlow] = AgentIcons.ClassSlow,
        [ScreenIcon.Supplies] = AgentIcons.Supplies,
        [ScreenIcon.TokenRennik1] = AgentIcons.TokenRennik1,
        [ScreenIcon.TokenRennik2] = AgentIcons.TokenRennik2,
        [ScreenIcon.TokenDravel1] = AgentIcons.TokenDravel1,
        [ScreenIcon.TokenYarla1] = AgentIcons.TokenYarla1,
        [ScreenIcon.TokenYarla2] = AgentIcons.TokenYarla2,
        [ScreenIcon.PigeonMurtle] = PigeonIcons.Murtle,
        [ScreenIcon.PigeonSkellow] = PigeonIcons.Skellow,
        [ScreenIcon.PigeonPipsa] = PigeonIcons.Pipsa,
        [ScreenIcon.BossDrosk] = BossIcons.Drosk,
    };

    /// <summary>
    /// Paint is handed over without being called, so the cache decides whether it runs.
    /// </summary>
    public static Texture CreateTexture() => Texture.FromFile("text/icons", ArtCache.Get("screen/icons", Paint));

    /// <summary>The icon's box is 100 sprite units wide.</summary>
    public static PaddedSprite CreateSprite(Texture texture, ScreenIcon icon)
    {
        var (column, row) = CellOf(icon);
        // Rows are painted from the top down, but the rectangle counts y from the bottom, hence
        // the flip. In an atlas of three rows, 576 high, row 0 starts at y 384 and row 2 at y 0.
        // The last argument is pixels per unit, so the sprite is 112 units wide.
        var sprite = new Sprite(texture, new(column * Cell, Height - (row + 1) * Cell, Cell, Cell), Cell / (Box + 2 * Overhang))
        {
            Name = $"icon {icon}",
        };
        // The padding of 6 per side takes the 112 units back to the 100 of the icon's box.
        return new(sprite, new(Overhang));
    }

    private static byte[] Paint()
    {
        using var painter = new Painter(Width, Height);
        foreach (var icon in Icons)
        {
            var (column, row) = CellOf(icon);
            // Disposed at the end of each pass, which also undoes the scale and translation below.
            // Otherwise they would pile up from icon to icon.
            using var _ = painter.Moved(column * Cell, row * Cell);
            painter.Canvas.Scale(Cell / (Box + 2 * Overhang));
            // Follows the scale, so the overhang counts in icon units and shifts the box by about
            // 10 pixels.
            painter.Canvas.Translate(Overhang, Overhang);
            Painters[icon](painter);
        }
        return painter.ToPng();
    }

    /// <summary>
    /// Fills rows from left to right. With 8 icons per row, for example, value 19 would land in
    /// column 3 of row 2. Inserting a value in the middle of the enum moves the icons after it.
    /// </summary>
    private static (int Column, int Row) CellOf(ScreenIcon icon) => ((int)icon % TextLabel.IconsPerRow, (int)icon / TextLabel.IconsPerRow);
}
