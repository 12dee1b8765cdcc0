namespace Talvo.Content.Gear.Effects;

internal enum SparkPicture
{
    /// <summary>A soft ball: dust, smoke, frost.</summary>
    Puff,

    /// <summary>Only adds light.</summary>
    Glow,
    Twinkle,
    Ring,
}
