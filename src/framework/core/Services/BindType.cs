namespace Korvat.Core;

/// <summary>When a bound service is made: at its first lookup or at once.</summary>
public enum BindType
{
    Lazy = 0,
    Immediate = 1,
}
