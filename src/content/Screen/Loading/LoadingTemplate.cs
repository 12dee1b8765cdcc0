/*
 * Builds the loading screen: a map with one flight route per environment, the destination's name,
 * a tip on a paper note and a bottom panel for tasks. AddTo makes the map before it hands over to
 * the base class, because Build needs the finished sprite. Each route is an object of its own that
 * the view receives. The gold dots are timed by delays and the plane by a clip; they meet only
 * because both derive from FlightSeconds, FlownShare and Route.PointAt.
 */
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Definitions;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Loading;

internal sealed class LoadingTemplate : ViewTemplate<GUILoading>
{
    /// <summary>The duration of the plane's flight, roughly the loading time of a run.</summary>
    private const float FlightSeconds = 1.15f;

    /// <summary>The part of a route after which the plane stops, short of the pin.</summary>
    private const float FlownShare = 0.8f;

    private Sprite _map = null!;

    public override async Task AddTo(ContentBuilder content)
    {
        _map = await content.Make("Painting the loading map", LoadingMap.CreateSprite);
        await base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        // The menus lose their bars and their agent in the frame in which this screen opens.
        var stage = StageScreen(_map, fadesIn: false);
        View.Routes =
        [
            BuildRoute(stage, GameEnvironmentType.Washington, new(LoadingMap.Capital, Bend: 0.6f)),
            BuildRoute(stage, GameEnvironmentType.Venice, new(LoadingMap.Lagoon, Bend: -0.4f)),
            BuildRoute(stage, GameEnvironmentType.Mayan, new(LoadingMap.Jungle, Bend: 0.6f)),
        ];
        stage.Title("Loading_Destination", Center(0, 1020, stage.Width, 72)).Tinted(ScreenColors.Gold).UpperCase();
        stage.Headline(fields.EnvironmentName, Center(0, 900, stage.Width, 168)).Sized(132).UpperCase();

        var note = stage.Sprite(ScreenSprite.Paper, Center(0, -660, 960, 264)).Tilted(1.5f).Rising(delay: 0.05f);
        note.Sprite(ScreenSprite.Clip, TopLeft(48, -40, 44, 108)).Tilted(-8);
        note.Body(fields.Tip, Center(24, 0, 792, 216)).Sized(48).Tinted(ScreenColors.Ink8);

        var bottom = stage.Group(Center(0, -1000, stage.Width, 216)).Named("BottomPanel").Rising(delay: 0.1f);
        View.BottomPanel = bottom.Object;
        View.DailyTask = BuildTask(bottom, Row(view => view.DailyTaskData));
        View.Achievement = BuildTask(bottom, Row(view => view.AchievementData));

        // The timer and the two tasks fill the same area and start hidden, so they would overlap
        // if the view showed more than one at a time.
        var timer = bottom.Row(bottom.Area).Hidden();
        timer.Image(ScreenIllustration.Clipboard, Left(36, 0, 156, 156));
        timer.Value("Loading_NewTasksIn", TopLeft(228, 36, 780, 66)).Sized(48);
        timer.Countdown(fields.DailyTaskStaticTimer, BottomLeft(228, 42, 780, 60));
        View.DailyTaskTimer = timer.Object;
    }

    private static SceneObject BuildTask(Widget parent, TaskRowData row)
    {
        var task = parent.TaskRow(row.Sprite, row.Title, row.Description, row.Progress, row.ProgressText, parent.Area, textWidth: 684);
        task.ItemSlot(row.Reward, Right(30, 0, 156, 187));
        return task.Hidden().Object;
    }

    /// <summary>Builds a dotted flight route. The dots turn gold as the plane passes them.</summary>
    private static SceneObject BuildRoute(Widget stage, GameEnvironmentType environment, Route route)
    {
        const float dotDistance = 42;
        var map = stage.Group(stage.Area).Named(environment.ToString());
        // The count comes from the straight distance and is rounded down: 420 gives 10, and the
        // loop sets dots at the shares 0.1 to 0.9, which leaves the ends to the seal and the pin.
        // The curve is longer than the line, so the gaps are wider than 42 on average. A distance
        // below 84 gives no dots.
        var dots = (int)(Vector2.Distance(LoadingMap.Origin, route.Destination) / dotDistance);
        for (var i = 1; i < dots; i++)
        {
            var share = (float)i / dots;
            var dot = map.Sprite(ScreenSprite.RouteDot, At(route.PointAt(share), 20));
            // Dots from the plane's stop onwards stay plain. At share 0.4 the gold dot pops after
            // 0.4 / 0.8 * 1.15 = 0.575 seconds, when the plane is halfway through its clip and at
            // the same share.
            if (share < FlownShare)
                dot.Sprite(ScreenSprite.RouteDot, Center(0, 0, 30, 30))
                    .Tinted(ScreenColors.Gold)
                    .Popping(delay: share / FlownShare * FlightSeconds);
        }

        map.Image(ScreenIllustration.Seal, At(LoadingMap.Origin, 168));
        map.Rays(ScreenColors.Gold, At(route.Destination, 560));
        // The pin is 168 high and centred 78 above the destination, so its lower end lies 6 below
        // that point.
        map.Sprite(ScreenSprite.Pin, Center(route.Destination.X, route.Destination.Y + 78, 126, 168))
            .Entering(0.3f, offset: new(0, 160), delay: 0.1f, overshoots: true);
        map.Image(ScreenIllustration.Plane, At(route.PointAt(0), 264)).Playing(FlightClip(route));
        return map.Object;

        static Placement At(Vector2 point, float size) => Center(point.X, point.Y, size, size);
    }

    private static AnimationClip FlightClip(Route route)
    {
        const int steps = 24;
        return new()
        {
            Name = "Flight",
            Length = FlightSeconds,
            Tracks =
            {
                ClipTrack.Position("", Sample(share => route.PointAt(share).X), Sample(share => route.PointAt(share).Y), new()),
                ClipTrack.Rotation("", new(), new(), Sample(Heading)),
                WidgetTracks.Scale("", Curve.Smooth((0, 0.5f), (FlightSeconds / 3, 1))),
            },
        };

        // Takes 25 keys, evenly spaced both in time and in share. Key 12 stands for 0.575 seconds
        // and share 0.4, and the last key for 1.15 seconds and share 0.8, where the plane stops.
        Curve Sample(Func<float, float> valueAt) =>
            Curve.Linear([.. Enumerable.Range(0, steps + 1).Select(i => (FlightSeconds * i / steps, valueAt(FlownShare * i / steps)))]);

        // Measures the direction by a small step ahead on the curve. Zero degrees is straight up
        // and the angle grows to the left, so a step to the right, (1, 0), gives -90. The largest
        // share sampled is 0.8, so the step stays on the route.
        float Heading(float share)
        {
            var direction = route.PointAt(share + 0.01f) - route.PointAt(share);
            return float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
        }
    }

    /// <summary>A quadratic Bézier curve from the map's origin to a destination.</summary>
    /// <param name="Bend">Distance of the control point from the middle of the straight line, relative to its length; positive to the left.</param>
    private sealed record Route(Vector2 Destination, float Bend)
    {
        public Vector2 PointAt(float share)
        {
            var way = Destination - LoadingMap.Origin;
            // Turns the way by a quarter to the left and scales it by Bend. For a way of (100, 0)
            // and a Bend of 0.6 the control point lies (50, 60) from the origin, and the curve
            // passes through (50, 30) at share 0.5.
            var control = LoadingMap.Origin + way / 2 + Bend * new Vector2(-way.Y, way.X);
            return Vector2.Lerp(Vector2.Lerp(LoadingMap.Origin, control, share), Vector2.Lerp(control, Destination, share), share);
        }
    }
}
