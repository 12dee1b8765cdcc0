using System.Numerics;

namespace Stage;

/// <summary>One animated member of one object. Clips are blended within a layer; layers are applied on top of the rest value.</summary>
internal sealed class AnimatedTarget(StageObject owner, AnimatedMember member, AnimatedValue rest)
{
    private readonly AnimatedValue _rest = rest;
    private AnimatedValue _value = rest;
    private AnimatedValue _layer;
    private float _weight;

    public AnimatedKind Kind => member.Kind;
    public bool Exists => owner.Exists();

    /// <summary>Blends a clip's value into the current layer.</summary>
    public void Mix(in AnimatedValue value, float weight)
    {
        if (weight <= 0)
            return;
        _weight += weight;
        _layer = Blend(_layer, value, weight / _weight);
    }

    public void BeginLayers() => _value = _rest;

    /// <summary>Applies the current layer. If its total weight is below 1, the lower layers supply the rest.</summary>
    public void EndLayer()
    {
        if (_weight <= 0)
            return;
        _value = Blend(_value, _layer, _weight);
        _weight = 0;
    }

    public void WriteLayers() => member.Write(owner, _value);

    /// <summary>Writes the blended value, unless no clip contributed.</summary>
    public void WriteMixed()
    {
        if (_weight <= 0)
            return;
        _weight = 0;
        member.Write(owner, _layer);
    }

    private AnimatedValue Blend(in AnimatedValue from, in AnimatedValue to, float t)
    {
        if (t > 0.9999f)
            return to;
        return Kind switch
        {
            AnimatedKind.Numbers => new(Vector4.Lerp(from.Numbers, to.Numbers, t)),
            AnimatedKind.Rotation => new(Geometry.Blend(from.Numbers.AsQuaternion(), to.Numbers.AsQuaternion(), t).AsVector4()),
            _ => t >= 0.5f ? to : from,
        };
    }
}
