namespace Talvo.Art.Streets;

/// <summary>Road measures that the art of every environment shares with the lanes and triggers, in metres.</summary>
public static class RoadLayout
{
    public const float LaneWidth = 1.4f;
    public const float HalfWidth = 2.3f;

    /// <summary>The first road of a run extends back to this z position, behind the camera.</summary>
    public const float StartRoadFrom = -24;

    /// <summary>The z position at which a tunnel's entrance road goes under the roof.</summary>
    public const float TunnelFrom = 30;

    public static readonly StreetCourse LeftBend = StreetCourse.Bend(-7);
    public static readonly StreetCourse RightBend = StreetCourse.Bend(7);
    public static readonly StreetCourse Hill = StreetCourse.Hill(from: 8, to: 24, height: 2.4f);
}

/// <summary>A road with two holes. A narrow bridge crosses the second hole in the middle lane.</summary>
public static class GapLayout
{
    public const float HoleLength = 4;
    public const float WaterLevel = -0.6f;
    public const float BridgeHalfWidth = 0.68f;
    public const float BridgeHeight = 0.04f;

    /// <summary>The z positions at which the holes start.</summary>
    public static readonly float[] Holes = [22, 46];
}

/// <summary>A road that splits into two branches.</summary>
public static class ForkLayout
{
    /// <summary>Sideways offset of each branch at the road's end.</summary>
    public const float Exit = 15;

    /// <summary>The z position of the structure that blocks the middle lane.</summary>
    public const float DividerFrom = 37;

    private const float PartingFrom = 12;

    /// <summary>Sideways offset of each branch at a distance.</summary>
    public static float PartingAt(float z) => Exit * StreetCourse.Smooth((z - PartingFrom) / (StreetDraft.Length - PartingFrom));
}

/// <summary>The wide roads of a ride, and the platform to the right of an ordinary road where the vehicle waits.</summary>
public static class RideLayout
{
    public const float LaneWidth = 2;
    public const float HalfWidth = RoadLayout.HalfWidth * LaneWidth / RoadLayout.LaneWidth;
    public const float PlatformFrom = 34;
    public const float PlatformTo = 56;

    public static readonly StreetCourse Bend = StreetCourse.Bend(-10);
}
