namespace Stage;

/// <summary>Defines which layers raise trigger callbacks with each other. All other layers are only for queries and cameras.</summary>
internal static class CollisionMatrix
{
    private static readonly int[] Masks = Build();

    public static bool Collide(int a, int b) => (Masks[a] & (1 << b)) != 0;

    private static int[] Build()
    {
        string[] common = ["Default", "Character", "LaneObject", "Pickupable", "SpeechEvent", "BossLayer"];
        var masks = new int[32];
        foreach (var layer in common)
            masks[Layers.Number(layer)] = Layers.Mask(common);
        masks[Layers.Number("Character")] &= ~Layers.Mask("Character");
        masks[Layers.Number("Pickupable")] |= Layers.Mask("Vacuum");
        masks[Layers.Number("Vacuum")] = Layers.Mask("Pickupable");
        return masks;
    }
}
