namespace Stage;

/// <summary>Updates all active animators, clip players, directors and particle systems.</summary>
internal static class AnimationWorld
{
    private static readonly List<IAnimated?> Active = [];

    public static void Start() => Stop();

    public static void Add(IAnimated component) => Active.Add(component);

    /// <summary>Leaves a null slot, because this can be called during <see cref="Advance"/>.</summary>
    public static void Remove(IAnimated component)
    {
        var index = Active.IndexOf(component);
        if (index >= 0)
            Active[index] = null;
    }

    /// <summary>
    /// Step 5 of a frame. Components activated during the step are updated in it too, so none is drawn before its first pose.
    /// </summary>
    public static void Advance()
    {
        Active.RemoveAll(static component => component == null);
        for (var i = 0; i < Active.Count; i++)
        {
            var animated = Active[i];
            try
            {
                animated?.Advance();
            }
            catch (Exception exception)
            {
                (animated as Component)?.LogException(nameof(Advance), exception);
            }
        }
    }

    public static void Stop() => Active.Clear();
}
