namespace Stage;

/// <summary>Defines which layers raise trigger callbacks with each other. All other layers are only for queries and cameras.</summary>
internal static class LayerContacts
{
    private static readonly int[] Partners = Build();

    public static bool Meet(int a, int b) => (Partners[a] & (1 << b)) != 0;

    private static int[] Build()
    {
        string[] common = ["Default", "Character", "LaneObject", "Pickupable", "SpeechEvent", "BossLayer"];
        var partners = new int[32];
        foreach (var layer in common)
            partners[Layers.Number(layer)] = Layers.Mask(common);
        partners[Layers.Number("Character")] &= ~Layers.Mask("Character");
        partners[Layers.Number("Pickupable")] |= Layers.Mask("Vacuum");
        partners[Layers.Number("Vacuum")] = Layers.Mask("Pickupable");
        return partners;
    }
}
