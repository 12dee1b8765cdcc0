namespace Korvat.GUIEngine.Helpers;

/// <summary>Makes its object jump to random points around its rest position, keeping its depth.</summary>
public sealed class GUIWiggler : Script
{
    /// <summary>Jumps per second.</summary>
    public float fps = 20;

    /// <summary>The radius of the jumps.</summary>
    public float amount = 5;
    private Vector2 pos;
    private float time;

    protected override void OnAwake() => (pos, time) = (Transform.Position.AsVector2(), 1 / fps);

    protected override void OnFrame()
    {
        time -= Clock.Delta;
        if (time > 0)
            return;
        time = 1 / fps;
        Transform.Position = new(pos + CosmeticRandom.InsideCircle() * amount, Transform.Position.Z);
    }
}
