namespace Korvat.Core;

/// <summary>When a bound service is created: on first lookup or immediately.</summary>
public enum BindType
{
    Lazy = 0,
    Immediate = 1,
}
