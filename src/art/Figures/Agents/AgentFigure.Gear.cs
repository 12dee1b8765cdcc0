/*
 * Adds the gear on the agent's back: a box with a glowing cell, a strap across the trunk and, if
 * worn, a pair of rockets. Box and rockets are modelled around their own origins, posed in figure
 * space and bound with OnChest, so they move together. AddRockets is called through the accessory
 * table and not by AddGear.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private static readonly Color Steel = Color.Hex("46537A");

    /// <summary>The gadget on the back. Its glowing cell helps to identify the agent from behind.</summary>
    private void AddGear()
    {
        var box = new MeshBuilder();
        box.AddBeveledBox(new(-0.066f, -0.052f, -0.034f), new(0.066f, 0.052f, 0.02f), 0.014f, Steel, 0.25f);
        // The cell starts 0.004 inside the box and stands 0.009 out of it, so no gap shows between
        // them.
        box.AddBeveledBox(new(-0.042f, -0.014f, -0.043f), new(0.042f, 0.014f, -0.03f), 0.004f, _look.Cell.Emissive(1), 0.3f);
        _mesh.Add(new MeshBuilder().Add(box, Pose.At(0, 1.200f, -0.133f, pitch: 5)), OnChest);

        Vector2 shoulder = new(-0.176f, 1.365f),
            waist = new(0.112f, 1.015f);
        // This vector is perpendicular to the line from shoulder to waist, (0.288, -0.35), and
        // 0.019 long, which makes the strap 0.038 wide at any slope.
        var half = Vector2.Normalize(new(shoulder.Y - waist.Y, waist.X - shoulder.X)) * 0.019f;
        AddStrip(
            AgentBody.Trunk,
            -1,
            (2, 2),
            (7, 18),
            along => Vector2.Lerp(shoulder, waist, along) - half,
            along => Vector2.Lerp(shoulder, waist, along) + half,
            0.004f,
            Steel,
            AgentSkin.Trunk,
            0.004f
        );
    }

    /// <summary>
    /// One rocket on each side of the cell. In the menus the rockets are larger, so that they are visible from the front.
    /// </summary>
    private void AddRockets()
    {
        foreach (var side in Sides)
        {
            var rocket = new MeshBuilder();
            rocket.AddLathe([new(0.036f, -0.02f), new(0.060f, 0.02f), new(0.064f, 0.10f), new(0.060f, 0.22f)], Pick(9, 20), _look.Shirt);
            // The nose cone starts slightly below the body's end and slightly wider, which covers
            // the joint.
            rocket.AddLathe([new(0.061f, 0.215f), new(0.055f, 0.255f), new(0.034f, 0.305f), new(0, 0.34f)], Pick(7, 20), _look.Signal);
            rocket.AddLathe([new(0.058f, -0.085f), new(0.034f, -0.015f)], Pick(9, 20), Steel);
            rocket.AddBall(new(0, -0.075f, 0), new(0.050f, 0.014f, 0.050f), _look.Cell.Emissive(1), Pick(8, 16), 4);
            rocket.AddBeveledBox(new(-0.008f, -0.05f, -0.13f), new(0.008f, 0.07f, -0.05f), 0.006f, _look.Signal);
            // Yaw and roll change sign with the side, so the rockets mirror each other.
            var pose = IsDetailed
                ? Pose.At(side * 0.17f, 1.07f, -0.21f, yaw: -side * 30, roll: -side * 9, scale: 1.55f)
                : Pose.At(side * 0.135f, 1.09f, -0.185f, yaw: -side * 30, pitch: 4);
            _mesh.Add(new MeshBuilder().Add(rocket, pose), OnChest);
        }
    }
}
