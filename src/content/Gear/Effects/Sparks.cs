/*
 * Builds particle systems from Spray records. AddTo prepares a material per picture, each showing
 * one area of a texture shared with the Glow lane material, and Add later places a configured
 * system under the given parent. Sprays with the same picture share one material, so changing that
 * material at run time would alter them together. AddTo has to complete before the first Add.
 */
using System.Numerics;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Gear.Effects;

/// <summary>Creates particle systems with shared materials.</summary>
internal sealed class Sparks : IContent
{
    /// <summary>
    /// Keyed by picture. Add indexes it directly, so a picture that was not registered throws.
    /// </summary>
    private readonly Dictionary<SparkPicture, Material> _materials = [];

    public async Task AddTo(ContentBuilder content)
    {
        var cards = (await content.Of<LaneObjectMaterials>()).Glow.MainTexture;
        AddMaterial(SparkPicture.Puff, Shaders.Card, SoftCards.Puff);
        AddMaterial(SparkPicture.Glow, Shaders.Glow, SoftCards.Glow);
        AddMaterial(SparkPicture.Twinkle, Shaders.Card, SoftCards.Twinkle);
        AddMaterial(SparkPicture.Star, Shaders.Card, SoftCards.Star);
        AddMaterial(SparkPicture.Ring, Shaders.Card, SoftCards.Ring);

        void AddMaterial(SparkPicture picture, Shader shader, UvArea area)
        {
            var material = new Material(shader) { Name = $"{picture}", MainTexture = cards };
            // Maps the full 0 to 1 texture range onto the area: size first, then the lower left
            // corner. Left 0.5 and right 0.75 give scale 0.25 and offset 0.5, so u = 1 lands on
            // 0.75.
            material.Values.Set("_MainTex_ST", new Vector4(area.Right - area.Left, area.Top - area.Bottom, area.Left, area.Bottom));
            _materials[picture] = material;
        }
    }

    /// <summary>Adds a particle system that plays whenever it becomes active.</summary>
    public void Add(Transform parent, Spray spray)
    {
        var particles = new SceneObject($"{spray.Picture}", parent).Add<ParticleSystem>();
        particles.Transform.LocalPosition = spray.Place;
        particles.Transform.LocalEulerAngles = spray.Turn;
        particles.SharedMaterial = _materials[spray.Picture];
        particles.StartLifetime = spray.Life;
        particles.StartSpeed = spray.Speed;
        particles.StartSize = new(spray.Size);
        // A spray with Count 5 and Rate 0 bursts once and ends; with Count 0 and Rate 5 it loops
        // without a burst.
        particles.Settings = new()
        {
            Loops = spray.Rate > 0,
            Rate = spray.Rate,
            Bursts = spray.Count > 0 ? [new(0, spray.Count)] : [],
            Shape = spray.Shape,
            ShapeSize = spray.Room,
            ConeAngle = spray.Angle,
            Pull = spray.Pull,
            Colors = spray.Colors,
            Sizes = spray.Sizes,
            Stretch = spray.Stretch,
            IsLocal = spray.IsLocal,
        };
    }
}
