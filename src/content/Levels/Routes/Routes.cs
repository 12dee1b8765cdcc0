/*
 * Holds the loops of road slots for endless runs and for levels, as data that RouteConverter turns
 * into level setups. Routes are put together from the named slots, which can be merged with |,
 * made optional with Maybe or replaced by a street with a given feature through With. LastFeature
 * follows the order of SchemeFeature, so Decks leaves out Drones and everything after it; without
 * it, nothing is left out. Static fields are initialized from top to bottom, so a slot must stand
 * above the fields that use it.
 */
using Talvo.Definitions;
using static Talvo.Content.Levels.SchemeFeature;

namespace Talvo.Content.Levels;

/// <summary>The routes of all runs except the tutorial.</summary>
internal static class Routes
{
    /// <summary>
    /// RouteConverter adds an extension only to a slot with exactly this one road type, here with a
    /// chance of 30 percent. Street | Alley therefore gets none.
    /// </summary>
    private static readonly RoadSlot Street = new(RoadType.StraightNormal3Lanes);
    /// <summary>
    /// The flag raises the extension's chance to 100 percent and limits it to extension schemes
    /// that contain a stopwatch, whereas Street gets only those without.
    /// </summary>
    private static readonly RoadSlot Stopwatch = Street with { HasStopwatch = true };
    /// <summary>
    /// Both types share one slot, so each pass picks a single bend instead of laying two in a row.
    /// </summary>
    private static readonly RoadSlot Bend = new(RoadType.Wavy, RoadType.Wavy1);
    private static readonly RoadSlot Hill = new(RoadType.StraightNormal3LanesStrairs);
    private static readonly RoadSlot Alley = new(RoadType.Alley);
    private static readonly RoadSlot Holes = new(RoadType.Gap1);
    private static readonly RoadSlot OpenSky = new(RoadType.Fly);
    private static readonly RoadSlot Tunnel = new(RoadType.SubwayEntrace);
    private static readonly RoadSlot Car = new(RoadType.VehicleTurn);

    /// <summary>Both branches get the next road side by side, and only alleys are narrow enough not to overlap.</summary>
    private static readonly RoadSlot[] Fork = [new(RoadType.Split2WaysLong), Alley];

    /// <summary>The route for endless runs and for levels that name no route. It has every road type.</summary>
    public static readonly Route Endless = new([
        Street,
        Maybe(Street),
        Bend,
        Street | Alley,
        Hill,
        Maybe(Street),
        Holes,
        Car,
        .. Fork,
        Street,
        OpenSky,
        Maybe(Alley | Bend),
        Tunnel,
        Street,
        Hill | Bend,
        Maybe(Holes | Bend),
    ]);

    /// <summary>
    /// Routes keyed by a level's `levelnameid` in lower case. All levels that share a route must play in one environment.
    /// </summary>
    public static readonly Dictionary<string, Route> OfLevels = new()
    {
        // The lagoon
        ["quays"] = new(Street, Maybe(Street), Bend) { LastFeature = Basics },
        ["sentries"] = new(Street, With(Guards), Bend | Alley, With(Guards)) { LastFeature = Guards },
        ["docks"] = new(Street, With(Decks), Bend | Hill, With(Decks), Alley | Hill) { LastFeature = Decks },
        ["high water"] = new(Street, Holes, Bend | Hill, Holes, Maybe(Street)) { LastFeature = Decks },
        ["night watch"] = new(Street, With(Drones), Bend | Hill, With(Drones), Maybe(Alley | Holes)) { LastFeature = Drones },
        ["rooftops"] = new(Street, With(Springboards), Hill, With(Springboards), Bend | OpenSky) { LastFeature = Springboards },
        ["canals"] = new(Street, Holes | Bend, With(Drones), Hill, Maybe(OpenSky), Street, Holes | Alley),
        ["vaults"] = new([With(Guards), Tunnel, Maybe(Street), With(Guards), .. Fork, Bend | Hill]),
        ["rising tide"] = new(Street, Holes, Stopwatch, Bend | Hill, Holes | Alley, Stopwatch, Bend | OpenSky),

        // The capital
        ["avenues"] = new(Street, Bend, Maybe(Street), OpenSky, Alley | Hill) { LastFeature = Springboards },
        ["rush hour"] = new(Street, With(Traffic), Bend | Hill, With(Traffic), Alley | Holes) { LastFeature = Traffic },
        ["deadline"] = new(Bend, Stopwatch, Hill | Alley, Maybe(Street)) { LastFeature = Traffic },
        ["motor pool"] = new(Street, Car, Bend | Hill, Maybe(Street), Alley | Holes) { LastFeature = Traffic },
        ["metro"] = new([Street, Tunnel, Maybe(Street), .. Fork, Bend | Holes]) { LastFeature = Traffic },
        ["diversion"] = new(Street, With(Deflectors), Holes | Bend, With(Deflectors), Hill | Alley) { LastFeature = Deflectors },
        ["fast lane"] = new(With(SpeedStrips), Bend | Hill, Maybe(Street), With(SpeedStrips), Car) { LastFeature = SpeedStrips },
        ["embassy"] = new(With(Guards), Bend | Alley, With(Lasers), With(Traffic), Maybe(Tunnel), Hill | OpenSky),
        ["motorcade"] = new(Street, Car, Bend | Hill, Maybe(Alley | Holes)),
        ["last train"] = new(Street, Stopwatch, Tunnel, Stopwatch, Bend | Hill),

        // The jungle
        ["terraces"] = new(Street, Bend, Hill, Maybe(Street), OpenSky | Alley) { LastFeature = SpeedStrips },
        ["traps"] = new(With(Lasers), Bend | Alley, Maybe(Street), With(Lasers), Hill | Holes),
        ["gorge"] = new(Alley, Street, Holes, Bend | Hill, Maybe(Street), Alley | Holes),
        ["camp"] = new(With(Guards), Bend | Hill, With(Drones), Maybe(Street), Alley | OpenSky),
        ["tomb"] = new([Street, .. Fork, Tunnel, Maybe(OpenSky), With(Lasers), Holes | Bend]),
        ["landslide"] = new(Street, Holes, Stopwatch, Hill | Bend, Alley | Holes, Stopwatch, Bend),
    };

    /// <summary>
    /// Must be applied last, because | builds a new slot from the road types alone: Maybe(Alley |
    /// Bend) has a chance of 50, but Maybe(Alley) | Bend is back at 100.
    /// </summary>
    private static RoadSlot Maybe(RoadSlot slot) => slot with { Chance = 50 };

    /// <summary>
    /// For such a slot, RouteConverter picks schemes whose last-introduced object belongs to
    /// exactly this feature, and it does not consult the route's LastFeature. Merging the result
    /// with | would drop the feature.
    /// </summary>
    private static RoadSlot With(SchemeFeature feature) => Street with { Feature = feature };
}
