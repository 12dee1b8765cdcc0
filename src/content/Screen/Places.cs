using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen;

/// <summary>The standard rectangles within the patterns and the composite widgets.</summary>
internal static class Places
{
    /// <summary>Everything that is read or tapped lies in a centred column of this width.</summary>
    public const float ColumnWidth = 1056;
    public const float Gap = 24;
    public const float TabBarHeight = 228;
    public const float SkillTileSize = 156;

    /// <summary>Where the content of a page with an agent strip starts.</summary>
    public const float BelowAgentStrip = 723;

    /// <summary>The scale of a small item card; a normal one is 240 by 288.</summary>
    public const float SmallCard = 0.65f;

    public static Vector2 CardSize => new(240, 288);

    public static Placement PageHead => Center(0, 980, ColumnWidth, 130);
    public static Placement PageAction => Center(472, 980, 112, 112);
    public static Placement PageContent => PageRows(top: 891, bottom: -914);
    public static Placement PageButton => Center(0, -808, 720, 212);

    public static Placement DialogButton => Bottom(0, 48, 560, 160);
    public static Placement DialogLeftButton => BottomLeft(48, 48, 444, 160);
    public static Placement DialogRightButton => BottomRight(48, 48, 444, 160);
    public static Placement SheetButton => Bottom(0, 48, 620, 160);

    public static Placement CelebrationHeadline => Center(0, -110, ColumnWidth, 132);
    public static Placement CelebrationDetails => Center(0, -430, ColumnWidth, 420);
    public static Placement CelebrationButton => Center(0, -785, 620, 160);

    public static Placement StageButton => Right(0, -1098, 576, 160);

    public static Placement TaskReward => Right(294, 0, 156, 187);
    public static Placement TaskButton => Right(24, 0, 252, 100);
    public static Placement RewardStepCard => TopRight(-78, 0, 156, 187);
    public static Placement SettingSwitch => Right(24, 0, 216, 100);

    /// <summary>On the upper right corner of a button or card.</summary>
    public static Placement Badge => TopRight(-18, -18, 54, 54);

    /// <summary>The column's full width between two heights, measured from the centre of the screen.</summary>
    public static Placement PageRows(float top, float bottom) => Center(0, (top + bottom) / 2, ColumnWidth, top - bottom);

    /// <summary>The well in a sheet, from below the ribbon to the button, or to the bottom if there is none.</summary>
    public static Placement SheetWell(bool aboveButton) =>
        Inset(48, 0) with
        {
            Position = new(0, aboveButton ? 56 : -36),
            Size = new(-96, aboveButton ? -352 : -168),
        };
}
