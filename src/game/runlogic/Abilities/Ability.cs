using Korvat.Core;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Abilities;

/// <summary>
/// A modifier that an item applies to runs. Equality compares the ability and the referenced item, not the value; an ability without data
/// has no effect and equals no other.
/// </summary>
public class Ability : IEquatable<Ability>
{
    public Ability() { }

    public Ability(AbilityData? data, uint reference, float value, uint environment)
    {
        Data = data;
        Reference = reference;
        Value = value;
        Environment = environment;
    }

    public AbilityData? Data { get; set; }
    public float Value { get; set; }

    /// <summary>The item that the value applies to; 0 for none.</summary>
    public uint Reference { get; set; }

    /// <summary>The environment in which the value applies; 0 for none.</summary>
    public uint Environment { get; set; }

    /// <summary>Returns 0 unless kind, item and environment all match.</summary>
    public float GetValue(AbilityKind kind, uint reference, uint environment) =>
        Data?.AbilityKind == kind && Reference == reference && Environment == environment ? Value : 0;

    /// <summary>The localized description for the given value.</summary>
    public string GetDescription(float value)
    {
        if (Data is null)
            return "";
        var texts = ServiceLocator.Get<LocalizationService>();
        return FormatUtil.FormatText(texts.GetLocalizationDescription(Data.ID), value, texts.GetLocalizationName(Reference));
    }

    public bool Equals(Ability? other) => Data is not null && Data.ID == other?.Data?.ID && Reference == other.Reference;

    public override bool Equals(object? other) => Equals(other as Ability);

    public override int GetHashCode() => Data is null ? -1 : unchecked((int)(Data.ID + Reference));
}
