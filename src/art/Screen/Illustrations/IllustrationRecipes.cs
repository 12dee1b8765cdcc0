/*
 * Ties each ScreenIllustration to the method that paints it and to its size, as a list of sprite
 * recipes. The private overload turns the enum value into the sprite's name and fills in default
 * sizes, then the shared overload wraps the painting method so that the canvas is scaled first.
 * LeagueEmblems calls the shared overload directly with names of its own.
 */
namespace Talvo.Art.Screen.Illustrations;

/// <summary>The size in GUI units at which each illustration is painted.</summary>
internal static class IllustrationRecipes
{
    /// <summary>
    /// Builds a new list on each access. A new enum member has no recipe until it gets a line here.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
        [
            Recipe(ScreenIllustration.Logo, AgencyIllustrations.Logo, height: 420, width: 960),
            Recipe(ScreenIllustration.Seal, AgencyIllustrations.Seal, height: 480),
            Recipe(ScreenIllustration.Shield, AgencyIllustrations.Shield, height: 576),
            Recipe(ScreenIllustration.Laurels, AgencyIllustrations.Laurels, height: 740, width: 1110),
            Recipe(ScreenIllustration.Clipboard, DeskIllustrations.Clipboard),
            Recipe(ScreenIllustration.Calendar, DeskIllustrations.Calendar),
            Recipe(ScreenIllustration.Trophy, DeskIllustrations.Trophy),
            Recipe(ScreenIllustration.Pass, DeskIllustrations.Pass),
            Recipe(ScreenIllustration.Envelope, MailIllustrations.Envelope),
            Recipe(ScreenIllustration.CarrierPigeon, MailIllustrations.CarrierPigeon),
            Recipe(ScreenIllustration.Stopwatch, DeskIllustrations.Stopwatch),
            Recipe(ScreenIllustration.DrainedBolt, FieldIllustrations.DrainedBolt),
            Recipe(ScreenIllustration.Radar, FieldIllustrations.Radar),
            Recipe(ScreenIllustration.RadarSweep, FieldIllustrations.RadarSweep),
            Recipe(ScreenIllustration.Plane, FieldIllustrations.Plane),
            Recipe(ScreenIllustration.Star, FieldIllustrations.Star),
            Recipe(ScreenIllustration.EmptyStar, FieldIllustrations.EmptyStar),
            Recipe(ScreenIllustration.Glove, FieldIllustrations.Glove, height: 240),
            Recipe(ScreenIllustration.SwipeArrow, FieldIllustrations.SwipeArrow, height: 480),
            Recipe(ScreenIllustration.ArrowKey, TutorialIllustrations.ArrowKey, height: 120),
            Recipe(ScreenIllustration.SpaceBar, TutorialIllustrations.SpaceBar, height: 120, width: 420),
            Recipe(ScreenIllustration.SpeakerBadge, TutorialIllustrations.SpeakerBadge, height: 240),
            Recipe(ScreenIllustration.TapRing, TutorialIllustrations.TapRing, height: 240),
            Recipe(ScreenIllustration.Dial, FieldIllustrations.Dial, height: 360),
        ];

    /// <param name="paint">Draws in a box that is 100 high.</param>
    public static SpriteRecipe Recipe(string name, Action<Painter> paint, float height, float? width = null) =>
        new(
            name,
            width ?? height,
            height,
            Overhang: height * 0.06f,
            BorderX: 0,
            BorderY: 0,
            painter =>
            {
                // Both axes are scaled by the height alone, so nothing is distorted and the width
                // only decides how many drawing units fit. SpaceBar, 120 high and 420 wide, gets a
                // scale of 1.2 and so 350 units, the width that its key cap uses. The overhang of
                // 0.06 × height equals 6 drawing units at any size.
                painter.Canvas.Scale(height / 100);
                paint(painter);
            }
        );

    /// <summary>
    /// The interpolated string selects the overload above, so this does not call itself. Renaming
    /// an enum member also renames its sprite. Without a width the sprite is square.
    /// </summary>
    private static SpriteRecipe Recipe(ScreenIllustration illustration, Action<Painter> paint, float height = 420, float? width = null) =>
        Recipe($"{illustration}", paint, height, width);
}
