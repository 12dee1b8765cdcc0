using System.Numerics;

namespace Stage;

/// <summary>A camera shake, made of summed layers of smooth noise.</summary>
public sealed class NoiseProfile : DataAsset
{
    /// <summary>In metres, along the camera's own axes.</summary>
    [field: Authored]
    public List<NoiseLayer> Position { get; } = [];

    /// <summary>In degrees.</summary>
    [field: Authored]
    public List<NoiseLayer> Direction { get; } = [];

    /// <summary>Sums the layers at the given time.</summary>
    internal static Vector3 Evaluate(List<NoiseLayer> layers, float time)
    {
        var sum = Vector3.Zero;
        for (var i = 0; i < layers.Count; i++)
        {
            var at = time * layers[i].Frequency;
            sum += layers[i].Amplitude * new Vector3(Smooth(at, 3 * i), Smooth(at, 3 * i + 1), Smooth(at, 3 * i + 2));
        }
        return sum;
    }

    /// <summary>Value noise from -1 to 1; each row is an independent channel.</summary>
    private static float Smooth(float at, int row)
    {
        var step = (int)MathF.Floor(at);
        return Geometry.Lerp(Value(step, row), Value(step + 1, row), Geometry.SmoothStep(at - step));
    }

    private static float Value(int step, int row)
    {
        var bits = (uint)step * 0x9E3779B9 ^ (uint)row * 0x85EBCA6B;
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6D;
        bits = (bits ^ (bits >> 12)) * 0x297A2D39;
        return (bits ^ (bits >> 15)) / (float)uint.MaxValue * 2 - 1;
    }
}
