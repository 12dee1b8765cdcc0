namespace Talvo.Content.Gear.Effects;

internal enum ParticleSprite
{
    /// <summary>A blob with clear edges for drops, flames, frost and sparks.</summary>
    Puff,

    /// <summary>A cloud of dust or smoke without edges. It takes the light of the scene.</summary>
    Dust,

    /// <summary>A cloud of fire without edges, which shines by itself.</summary>
    Fire,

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
