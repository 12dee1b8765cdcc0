namespace Stage;

/// <summary>Updates all active animators, clip players, directors and particle systems.</summary>
internal static class AnimationWorld
{
    private static readonly List<IAnimated?> Shown = [];

    public static void Start(StageOptions options) => Stop();

    public static void Add(IAnimated component) => Shown.Add(component);

    /// <summary>Leaves a null slot, because this can be called during <see cref="Advance"/>.</summary>
    public static void Remove(IAnimated component)
    {
        var place = Shown.IndexOf(component);
        if (place >= 0)
            Shown[place] = null;
    }

    /// <summary>
    /// Step 5 of a frame. Components activated during the step are updated in it too, so none is drawn before its first pose.
    /// </summary>
    public static void Advance()
    {
        Shown.RemoveAll(static component => component == null);
        for (var i = 0; i < Shown.Count; i++)
        {
            var animated = Shown[i];
            try
            {
                animated?.Advance();
            }
            catch (Exception fault)
            {
                (animated as Component)?.Report(nameof(Advance), fault);
            }
        }
    }

    public static void Stop() => Shown.Clear();
}
