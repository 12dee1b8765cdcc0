/*
 * Turns surface points and sky rays into colours for the rasterizer. Fill calls a fragment shader
 * for each pixel that passes its depth test and blends the result by its W. Scenery and ground
 * square their colours, multiply them by light and go through FogAndTone, which takes the square
 * root again; water and sky skip both steps. Render applies Grade once to the finished image, so
 * it affects all of them.
 */
using SkiaSharp;
using Talvo.Art.Baking;
using Talvo.Art.Painting;
using Talvo.Art.Sky;

namespace Talvo.Art.Vistas;

/// <content>Imitates the building, ground, water, sky and final shaders.</content>
internal sealed partial class VistaRenderer
{
    private readonly Mood _mood = vista.Mood;
    private readonly TextureSampler _atlas = new(vista.Atlas);
    private readonly TextureSampler _ground = new(vista.Ground);
    private readonly TextureSampler _ripples = new(Ripples.GetPng());
    private readonly TextureSampler _sky = new(SkyPainter.Image(vista.Mood.Sky));

    private static Vector4 Rgba(Color color) => new(color.R, color.G, color.B, color.A);

    private static Vector3 Rgb(Color color) => Rgba(color).AsVector3();

    /// <summary>
    /// Squaring approximates the decoding of display colours to linear light. Alpha is dropped.
    /// </summary>
    private static Vector3 Linear(Vector4 color) => (color * color).AsVector3();

    private Vector4 ShadeScenery(in Fragment fragment)
    {
        var (texel, color) = (_atlas.At(fragment.Uv), fragment.Color);
        // Vertex alpha chooses the light: 0 gives a constant 1.6, and 1 gives sun and sky light
        // weighted by the visibility in the second UV set.
        var light = Linear(color) * Vector3.Lerp(new(1.6f), Light(fragment.Normal, fragment.Uv2), color.W);
        var paint = Linear(texel);
        var reflection = Vector3.Dot(paint, new(0.3f, 0.6f, 0.1f)) * Rgb(_mood.PaneColor);
        // Texture alpha marks panes: the reflection starts below 0.5 and is full at 0.3, before
        // PaneColor.A scales it. Emission also grows as alpha falls.
        paint = Vector3.Lerp(paint, reflection, _mood.PaneColor.A * Saturate(2.5f - 5 * texel.W));
        return FogAndTone(paint * (light + new Vector3(_mood.Emission * (1 - texel.W))), fragment.FromEye);
    }

    /// <summary>
    /// Each road has its own lightmap, so the shader is a closure over that road's sampler.
    /// </summary>
    private FragmentShader GroundShader(TextureSampler lightmap) =>
        (in fragment) =>
        {
            var light = Light(fragment.Normal, lightmap.At(fragment.Uv2).AsVector2());
            return FogAndTone(Linear(_ground.At(fragment.Uv) * fragment.Color) * light, fragment.FromEye);
        };

    private Vector4 ShadeWater(in Fragment fragment)
    {
        var position = new Vector2(fragment.FromEye.X, fragment.FromEye.Z);
        var first = _ripples.At(position * new Vector2(0.16f, 0.10f)).X;
        var second = _ripples.At(position * new Vector2(0.23f, 0.15f)).Y;
        var foam = _mood.Foam.A * Saturate((first * second - 0.34f) / 0.12f);
        var water = Vector3.Lerp(Rgb(_mood.WaterDeep), Rgb(_mood.WaterLight), Saturate(0.7f * first + 0.5f * second - 0.1f));
        // Y holds the distance ahead, so opacity falls from 0.8 at the eye to 0.42 at 34 m, and
        // foam adds up to 0.5. Fill blends by this value, which is why water is drawn after
        // everything behind it.
        var opacity = float.Lerp(0.8f, 0.42f, Saturate(position.Y / 34)) + 0.5f * foam;
        return new(Vector3.Lerp(water, Rgb(_mood.Foam), 0.85f * foam), Saturate(opacity));
    }

    /// <summary>The sky's texture repeats three times around and spans from 8 degrees below the eye to 29 above.</summary>
    private Vector3 ShadeSky(Vector3 ray)
    {
        var elevation = float.RadiansToDegrees(MathF.Asin(Vector3.Normalize(ray).Y));
        // An elevation of 10.5 degrees maps to v = 0.5. The clamp keeps v off the edges, where the
        // repeating sampler would mix the top row with the bottom one.
        return _sky.At(new(0.5f + 3 * MathF.Atan(ray.X) / MathF.Tau, Math.Clamp((elevation + 8) / 37, 0.01f, 0.99f))).AsVector3();
    }

    /// <param name="visibility">Sun visibility in x and sky visibility in y.</param>
    private Vector3 Light(Vector3 normal, Vector2 visibility) =>
        Vector3.Lerp(Rgb(_mood.GroundLight), Rgb(_mood.SkyLight), normal.Y / 2 + 0.5f) * visibility.Y
        + Rgb(_mood.SunLight) * MathF.Max(0, Vector3.Dot(normal, LightBaker.TowardsSun)) * visibility.X;

    private Vector4 FogAndTone(Vector3 light, Vector3 fromEye)
    {
        var distance = Saturate((fromEye.Z - _mood.FogNear) / (_mood.FogFar - _mood.FogNear));
        var fog = Vector4.Lerp(Rgba(_mood.Fog), Rgba(_mood.FogHigh), Saturate(2.2f * fromEye.Y / MathF.Max(8, fromEye.Z)));
        // The easing thickens fog early: halfway between FogNear and FogFar it has 0.75 of FogMax.
        light = Vector3.Lerp(light, Linear(fog), distance * (2 - distance) * _mood.FogMax);
        // Compresses highlights: a light of 1 becomes 0.79, which the next line turns into about
        // 0.97.
        light *= (Vector3.One + 0.12f * light) / (Vector3.One + 0.42f * light);
        return new(Vector3.Min(Vector3.One, 1.09f * Vector3.SquareRoot(light)), 1);
    }

    private SKColor Grade(Vector3 color)
    {
        var grey = new Vector3(Vector3.Dot(color, new(0.299f, 0.587f, 0.114f)));
        // Contrast scales around mid-grey, so 0.5 stays put. The result can leave the range 0 to
        // 1, hence the clamping below.
        var graded = Vector3.Lerp(new(0.5f), Vector3.Lerp(grey, color, _mood.Saturation), _mood.Contrast);
        return new Color(Saturate(graded.X), Saturate(graded.Y), Saturate(graded.Z)).ToSkia();
    }

    private static float Saturate(float value) => Math.Clamp(value, 0, 1);
}
