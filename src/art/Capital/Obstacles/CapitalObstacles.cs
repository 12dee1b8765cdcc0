/*
 * Builds obstacle models by stacking boxes, balls and panels in a new MeshBuilder, which the
 * caller receives. Models stand on y = 0 with their front towards negative z, where the sign goes.
 * The planter places its own jump sign, while the three models to avoid finish through
 * WithAvoidSign, which takes the sign's height range, its z and a lamp height. The private helpers
 * append to the builder that they are given, so they have to run before that last call.
 */
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital.Obstacles;

/// <summary>The capital's models for shared obstacles. Each keeps the size and the sign of the model that it replaces.</summary>
public static class CapitalObstacles
{
    /// <summary>To jump over: a planter with tulips.</summary>
    public static MeshBuilder Planter()
    {
        const float halfWidth = 0.61f;
        const float height = 0.56f;
        const int tulips = 12;
        var planter = new MeshBuilder();
        planter.AddBeveledBox(new(-halfWidth, 0, -0.28f), new(halfWidth, height, 0.3f), bevel: 0.04f, LaneObjectColors.SignBack);
        // The hedge starts 0.1 below the planter's rim and ends 0.08 above it, so no gap shows
        // between plant and box.
        planter.AddBeveledBox(new(-0.55f, height - 0.1f, -0.22f), new(0.55f, height + 0.08f, 0.24f), bevel: 0.07f, CapitalColors.Hedge);
        // The sign stands 0.02 in front of the box's face at z = -0.28; in the same plane the two
        // would flicker.
        planter.AddSign(new(-0.6f, 0.08f), new(0.6f, height - 0.02f), z: -0.3f, LaneObjectAtlas.JumpSign);
        for (var i = 0; i < tulips; i++)
        {
            // Odd tulips go to the back row, which is 0.05 higher so that the front row does not
            // hide it.
            var isBackRow = i % 2 == 1;
            // Dividing by tulips - 1 puts the first tulip at x = -0.48 and the last, i = 11,
            // exactly at 0.48. The 1f also keeps the division from being an integer one.
            var center = new Vector3(
                float.Lerp(-0.48f, 0.48f, i / (tulips - 1f)),
                height + (isBackRow ? 0.17f : 0.12f),
                isBackRow ? 0.12f : -0.1f
            );
            planter.AddBall(
                center,
                new(0.065f, 0.085f, 0.065f),
                CapitalColors.Tulips[i % CapitalColors.Tulips.Length],
                segments: 5,
                rings: 3
            );
        }
        return planter;
    }

    /// <summary>To avoid: a guard's blue sentry box.</summary>
    public static MeshBuilder SentryBox()
    {
        const float halfWidth = 0.56f;
        const float front = -0.5f;
        const float back = 0.68f;
        const float eaves = 1.78f;
        const float ridge = 2.08f;
        const float lampHeight = ridge + 0.02f;
        var box = new MeshBuilder();
        box.AddBeveledBox(new(-halfWidth, 0, front), new(halfWidth, eaves, back), bevel: 0.05f, CapitalColors.Banner, edgeLight: 0.25f);
        // The lit band is 0.02 wider than the walls on each side but shorter than the box in z, so
        // it shows as a window on both sides and stays buried at the front and back.
        box.AddBox(
            new(-halfWidth - 0.02f, 1, front + 0.25f),
            new(halfWidth + 0.02f, 1.55f, back - 0.25f),
            CapitalColors.Lamplight.Emissive(0.5f)
        );
        box.AddBox(new(-halfWidth - 0.04f, 0, front - 0.03f), new(halfWidth + 0.04f, 0.14f, back), CapitalColors.Stone);
        AddTiledRoof(box, new(halfWidth + 0.08f, eaves), ridge, front - 0.08f, back);
        // The lamp's base starts below the ridge to sink into the slopes. At its edge, x = 0.18,
        // the roof is about 1.996 high, just above the base's bottom at 1.98.
        box.AddBlock(width: 0.36f, depth: 0.36f, bottom: ridge - 0.1f, top: lampHeight, CapitalColors.Stone, z: front + 0.23f);
        // The sign begins at 0.18, above the stone plinth that ends at 0.14 and juts out 0.01
        // further than the sign.
        return box.WithAvoidSign(signBottom: 0.18f, signTop: eaves - 0.06f, front - 0.02f, lampHeight);
    }

    /// <summary>Adds a gable roof with red tiles between pale verges. The tiles cover its eaves.</summary>
    /// <param name="eaves">The right lower edge; the left one is mirrored.</param>
    private static void AddTiledRoof(MeshBuilder box, Vector2 eaves, float ridge, float front, float back)
    {
        const int courses = 4;
        const float tiles = LaneObjectAtlas.TilesPerCourse;
        const float frame = 0.05f;
        const float thickness = 0.012f;
        box.AddExtrusion([eaves with { X = -eaves.X }, eaves, new(0, ridge)], front, back, CapitalColors.Stone, CapitalColors.Stone);
        // Holds the tiles of the right slope; the mirrored copy covers the left one.
        var slope = new MeshBuilder();
        for (var course = 0; course < courses; course++)
        {
            // Gives 0 for even courses and 0.5 for odd ones, which staggers the joints by half a
            // tile. The texture part is one tile narrower than the full row, so the shifted part
            // still ends within it, at (tiles - 0.5) / tiles.
            var firstTile = course % 2 / 2f;
            var low = PlaceAt(course / (float)courses);
            var high = PlaceAt((course + 1f) / courses);
            slope.AddPanel(
                new(low, front + frame),
                new(low, back - frame),
                new(high, back - frame),
                new(high, front + frame),
                Color.White,
                LaneObjectAtlas.RoofTiles.Part(firstTile / tiles, 0, (firstTile + tiles - 1) / tiles, 1)
            );
        }
        box.Add(slope).Add(slope, Pose.Mirrored);

        // Maps a share of the slope to a point just above it. The range starts 2% beyond the eaves
        // to cover their edge and stops 6% short of the ridge, which leaves a strip of stone. The
        // lift by thickness keeps the tiles out of the stone's plane. For the sentry box, share 0
        // gives about (0.653, 1.786) and share 1 about (0.038, 2.074).
        Vector2 PlaceAt(float share) => Vector2.Lerp(eaves, new(0, ridge), float.Lerp(-0.02f, 0.94f, share)) + new Vector2(0, thickness);
    }

    /// <summary>Oncoming, to avoid: an ice-cream cart under a canopy.</summary>
    public static MeshBuilder IceCreamCart()
    {
        const float halfWidth = 0.56f;
        const float halfLength = 0.82f;
        const float counter = 1.05f;
        const float canopy = 1.72f;
        const int stripes = 5;
        var cart = new MeshBuilder();
        cart.AddBeveledBox(
            new(-halfWidth, 0.28f, -halfLength),
            new(halfWidth, counter, halfLength),
            bevel: 0.08f,
            Color.Hex("9CE0D0"),
            edgeLight: 0.3f
        );
        AddWheels(cart, halfWidth, axle: 0.5f);
        foreach (var x in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        foreach (var z in (ReadOnlySpan<float>)[-0.74f, 0.74f])
            cart.AddBlock(width: 0.05f, depth: 0.05f, bottom: counter, top: canopy, StreetColors.Gold, x, z);
        // The stripes are 0.25 wide, with centres from -0.5 to 0.5. The integer division stripes /
        // 2 gives 2, which centres the canopy only for an odd count: four stripes would sit half a
        // stripe to the left. An odd count also makes both outer stripes pink.
        for (var stripe = 0; stripe < stripes; stripe++)
            cart.AddBlock(
                width: 1.25f / stripes,
                depth: 1.8f,
                bottom: canopy,
                top: canopy + 0.2f,
                stripe % 2 == 0 ? Color.Hex("FF8FB0") : Color.White,
                x: (stripe - stripes / 2) * 1.25f / stripes
            );
        return cart.WithAvoidSign(signBottom: 0.32f, signTop: 1.55f, -halfLength - 0.04f, lampHeight: canopy + 0.2f);
    }

    /// <summary>Oncoming, to avoid: a narrow sightseeing tram.</summary>
    public static MeshBuilder Tram()
    {
        const float halfWidth = 0.58f;
        const float halfLength = 2.05f;
        const float waist = 0.95f;
        const float eaves = 1.62f;
        const float roof = 1.84f;
        var tram = new MeshBuilder();
        tram.AddBeveledBox(
            new(-halfWidth, 0.25f, -halfLength),
            new(halfWidth, waist, halfLength),
            bevel: 0.08f,
            Color.Hex("1E9A96"),
            edgeLight: 0.25f
        );
        // The glass is inset by 0.05 on each side and the posts by only 0.02, so the posts stand
        // out from the glass but stay within the body's width.
        tram.AddBlock(2 * halfWidth - 0.1f, 2 * halfLength - 0.1f, bottom: waist, top: eaves, StreetColors.VehicleGlass);
        // Spaces five posts 0.975 apart, from z = -1.95 to 1.95, so the outer two frame the ends
        // of the glass.
        for (var post = -2; post <= 2; post++)
            tram.AddBlock(
                2 * halfWidth - 0.04f,
                depth: 0.14f,
                bottom: waist,
                top: eaves,
                CapitalColors.Stone,
                z: post * (halfLength - 0.1f) / 2
            );
        tram.AddBeveledBox(
            new(-halfWidth - 0.03f, eaves, -halfLength - 0.04f),
            new(halfWidth + 0.03f, roof, halfLength),
            bevel: 0.1f,
            StreetColors.Gold
        );
        AddSkylights(tram, roof);
        AddWheels(tram, halfWidth, axle: 1.3f);
        return tram.WithAvoidSign(signBottom: 0.36f, signTop: eaves - 0.04f, -halfLength - 0.03f, lampHeight: roof);
    }

    /// <summary>Adds a row of skylights along the middle of the tram's roof, with a rib before and after each.</summary>
    private static void AddSkylights(MeshBuilder tram, float roof)
    {
        const int windows = 4;
        const float spacing = 0.8f;
        const float first = -1.35f;
        // Comes to 1.85, so the row is centred on z = 0.25 and not on the tram's middle.
        const float last = first + windows * spacing;
        tram.AddBlock(width: 0.62f, last - first, bottom: roof, top: roof + 0.08f, CapitalColors.Stone, z: (first + last) / 2);
        for (var window = 0; window < windows; window++)
        {
            // Half a spacing centres each window between two ribs: the first is at z = -0.95,
            // between the ribs at -1.35 and -0.55.
            var z = first + (window + 0.5f) * spacing;
            tram.AddBlock(width: 0.46f, spacing - 0.16f, bottom: roof, top: roof + 0.1f, StreetColors.VehicleGlass.Lighter(0.25f), z: z);
        }
        // Needs <= because four windows have five ribs. The ribs are lower than the stone base but
        // wider, so they show on either side of it.
        for (var rib = 0; rib <= windows; rib++)
            tram.AddBlock(1.06f, depth: 0.06f, bottom: roof, top: roof + 0.02f, StreetColors.Gold.Darker(0.25f), z: first + rib * spacing);
    }

    /// <summary>
    /// Adds four wheels as flattened balls. Their centres lie in the plane of the body's sides, so
    /// the inner half is hidden, and one radius above y = 0, so they rest on the ground.
    /// </summary>
    private static void AddWheels(MeshBuilder vehicle, float halfWidth, float axle)
    {
        const float radius = 0.27f;
        foreach (var x in (ReadOnlySpan<float>)[-halfWidth, halfWidth])
        foreach (var z in (ReadOnlySpan<float>)[-axle, axle])
            vehicle.AddBall(new(x, radius, z), new(0.07f, radius, radius), StreetColors.Tyre, segments: 4, rings: 5);
    }
}
