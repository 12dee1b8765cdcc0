/*
 * Plays one controller on one animator by driving its layers over a shared mixer and a shared set
 * of parameter values. On Advance, the layers first move forward in time, then they mix in index
 * order and the mixer writes the combined result. Request hands a state change to the layers, and
 * Reset restores the parameters before the layers.
 */
namespace Stage;

/// <summary>Runtime instance of a controller, with one animator's parameters and states.</summary>
internal sealed class StateMachine
{
    private readonly ClipMixer _mixer;
    private readonly MachineLayer[] _layers;

    public StateMachine(Animator animator, AnimatorController controller)
    {
        _mixer = new(animator.SceneObject, hasLayers: true);
        Parameters = new(controller.Parameters);
        _layers = [.. controller.Layers.Select(layer => new MachineLayer(animator, layer, _mixer, Parameters))];
    }

    public ParameterValues Parameters { get; }

    public MachineLayer? Layer(int number) => number >= 0 && number < _layers.Length ? _layers[number] : null;

    /// <summary>Layer -1 means the first layer that has the state.</summary>
    public void Request(int state, float fade, int layer)
    {
        for (var i = 0; i < _layers.Length; i++)
        {
            // The first layer to accept ends the search, so with -1 a state that layers 1 and 2
            // both have goes to layer 1. A number outside the range matches no layer and does
            // nothing.
            if ((layer == -1 || layer == i) && _layers[i].Request(state, fade))
                return;
        }
    }

    public void Reset()
    {
        Parameters.Reset();
        foreach (var layer in _layers)
            layer.Reset();
    }

    public void Advance(float delta)
    {
        foreach (var layer in _layers)
            layer.Advance(delta);
        _mixer.BeginLayers();
        // Each layer's mix must be closed by EndLayer before the next one starts, and WriteLayers
        // comes after the last.
        foreach (var layer in _layers)
        {
            layer.Mix();
            _mixer.EndLayer();
        }
        _mixer.WriteLayers();
    }
}
