namespace Stage;

/// <summary>Names of the 32 layers that cameras and physics queries filter by.</summary>
public static class Layers
{
    private static readonly Dictionary<string, int> Numbers = new()
    {
        ["Default"] = 0,
        ["GUI"] = 5,
        ["Character"] = 8,
        ["Road"] = 9,
        ["LaneObject"] = 10,
        ["Pickupable"] = 11,
        ["SpeechEvent"] = 12,
        ["Vacuum"] = 13,
        ["BossLayer"] = 14,
        ["GUI3D"] = 15,
        ["Store3D"] = 16,
        ["Shadowmap"] = 17,
        ["Distortion"] = 31,
    };

    /// <summary>Returns -1 for an unknown name.</summary>
    public static int Number(string name) => Numbers.GetValueOrDefault(name, -1);

    /// <summary>Returns a bit mask of the layers; unknown names are ignored.</summary>
    public static int Mask(params string[] names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            if (Numbers.TryGetValue(name, out var number))
                mask |= 1 << number;
        }
        return mask;
    }
}
