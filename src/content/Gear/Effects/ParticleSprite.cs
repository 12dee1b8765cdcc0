namespace Talvo.Content.Gear.Effects;

internal enum ParticleSprite
{
    /// <summary>A soft blob for dust, smoke and frost.</summary>
    Puff,

    /// <summary>Additively blended.</summary>
    Glow,
    Twinkle,

    /// <summary>A filled star for impacts.</summary>
    Star,
    Ring,

    /// <summary>Has its own colours.</summary>
    Heart,

    /// <summary>Has its own colours.</summary>
    Flame,
}
