namespace Talvo.Art.Figures.Agents;

/// <summary>The cut of an agent's clothes.</summary>
public enum Outfit
{
    /// <summary>With a tie.</summary>
    Suit,

    /// <summary>With a bow tie and a watch chain.</summary>
    DinnerSuit,

    /// <summary>Short, with a fur collar, a scarf, gloves and boots.</summary>
    FlightJacket,

    /// <summary>With a scarf, a belt, gloves and boots.</summary>
    Catsuit,
}
