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

    /// <summary>This sprite is painted in colour and needs no tint.</summary>
    Heart,

    /// <summary>This sprite is painted in colour and needs no tint.</summary>
    Flame,

    /// <summary>A ring that distorts the image behind it. It has no colour of its own, so it only needs to fade.</summary>
    ShockWave,
}
