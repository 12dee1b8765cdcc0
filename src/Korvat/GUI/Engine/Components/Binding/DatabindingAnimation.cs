namespace Korvat.GUIEngine.Components;

/// <summary>Plays the clip of the object's <see cref="ClipPlayer"/> whose index is the field's value.</summary>
public class DatabindingAnimation : DataBinding
{
    private ClipPlayer? Player => SceneObject.Get<ClipPlayer>();

    public void Play(int clipIndex) => Player?.Play(Player.States[clipIndex].Clip.Name);

    protected override void OnDataChange(object?[]? values)
    {
        if (values != null)
            Play((int)values[0]!);
    }

    /// <summary>Leaves the object in the end pose of all its clips.</summary>
    protected override void OnDisabled()
    {
        if (Player is not { } player)
            return;
        foreach (var state in player.States)
            state.NormalizedTime = 1;
        player.Sample();
        player.Stop();
    }
}
