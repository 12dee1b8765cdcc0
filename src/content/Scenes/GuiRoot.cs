/*
 * Assembles the object tree that holds the GUI and returns its manager with the references filled
 * in. Create makes the layout root, then each private helper hangs one child under it and copies
 * the root's layer. Depth along z decides what covers what, and at equal depth the order of the
 * calls in Create does. CreateQuad does not depend on that tree and builds a plain mesh from a
 * name and a size.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;

namespace Talvo.Content.Scenes;

/// <summary>Builds the root of the GUI: the manager with its camera, backgrounds, input eaters and safe area.</summary>
internal static class GuiRoot
{
    /// <summary>
    /// With the near plane at 1 and the far plane at 10,000, the camera sees z from -4999 to 5000.
    /// Each depth used below has to stay within that range.
    /// </summary>
    private const float CameraZ = -5000;

    /// <summary>Behind all screens, which start at z = 0 and stack towards the camera.</summary>
    private const float BackgroundZ = 1000;

    /// <summary>Returns a new template.</summary>
    public static GUIManager Create()
    {
        var root = SceneObject.Template(nameof(GUIManager), isLayout: true);
        // Must be set before the children are added, because AddChild and AddStretched copy it.
        // The camera's mask names just this layer, so a child with another one would not be drawn.
        root.Layer = Layers.Number("GUI");
        var manager = root.Add<GUIManager>();
        manager.GUICamera = AddCamera(root);
        // At equal depth the hierarchy order decides, so the shared layers come before the views in the safe area.
        manager.FullscreenBg = AddBackground(root);
        manager.FullscreenPopupBg = AddPopupBackground(root);
        manager.InputEater = AddEater(root, "InputEater", z: 0);
        // Ends up at z = -4990, in front of the screens and still beyond the near plane, while the
        // eater above stays at the depth where the screens start.
        manager.AllInputEater = AddEater(root, "AllInputEater", z: CameraZ + 10);
        manager.SafeArea = AddStretched(root, "SafeArea");
        manager.GUIContainerTemplate = AddStretched(root, "GUIContainerTemplate");
        return manager;
    }

    /// <summary>A centred square that faces the GUI camera and shows a whole texture.</summary>
    public static Mesh CreateQuad(string name, float size)
    {
        // The corners run (0,0), (0,1), (1,1), (1,0), and the vertices are derived from them: size
        // 2 gives positions from -1 to 1. Triangles refers to this order and winds both halves the
        // same way, so change the two together.
        Vector2[] uvs = [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX];
        return new()
        {
            Name = name,
            Vertices = Array.ConvertAll(uvs, uv => new Vector3((uv - new Vector2(0.5f)) * size, 0)),
            Uvs = uvs,
            Colors = [Color.White, Color.White, Color.White, Color.White],
            Triangles = [0, 3, 2, 0, 2, 1],
        };
    }

    private static Camera AddCamera(SceneObject root)
    {
        var camera = AddChild(root, "GUICamera", CameraZ).Add<Camera>();
        camera.Order = 10;
        camera.Clear = CameraClear.Depth;
        camera.ClearColor = ScreenColors.Ink9;
        camera.LayerMask = Layers.Mask("GUI");
        camera.IsOrthographic = true;
        // The orthographic size is half the visible height, so the camera shows exactly the
        // reference height.
        camera.OrthographicSize = GUIManager.referenceScreenHeight / 2;
        (camera.Near, camera.Far) = (1, 10_000);
        return camera;
    }

    private static SceneObject AddBackground(SceneObject root)
    {
        var gradient = new Texture(1, 2) { Name = "screen/background" };
        gradient.SetPixels([ScreenColors.Ink9, ScreenColors.Ink6]);
        var background = AddChild(root, "FullscreenBg", BackgroundZ);
        // The rectangle starts half a texel up and is one texel high. It thus runs from the centre
        // of one texel to the centre of the other, where filtering gives the full blend without
        // flat ends.
        background.Add<SpriteRenderer>().Sprite = new(gradient, new(0, 0.5f, 1, 1)) { Name = "screen/background sprite" };
        background.IsActive = false;
        return background;
    }

    private static BlurredBackground AddPopupBackground(SceneObject root)
    {
        // One unit in front of the plain background, so it covers that one when both are active.
        var quad = AddChild(root, "FullscreenPopupBg", BackgroundZ - 1);
        var renderer = quad.Add<MeshRenderer>();
        renderer.SharedMaterial = new(Shaders.Sprite) { Name = "screen/blurred background" };
        renderer.SharedMesh = CreateQuad("screen/unit quad", size: 1);
        quad.IsActive = false;
        return quad.Add<BlurredBackground>();
    }

    private static InputEater AddEater(SceneObject root, string name, float z)
    {
        var rect = AddStretched(root, name);
        rect.LocalPosition = new(0, 0, z);
        // The collider takes its size from the stretched rectangle, so none has to be set or kept
        // up to date here.
        rect.SceneObject.Add<BoxCollider2D>().FillsRect = true;
        rect.SceneObject.IsActive = false;
        return rect.SceneObject.Add<InputEater>();
    }

    private static RectTransform AddStretched(SceneObject root, string name)
    {
        // The cast relies on isLayout, which gives the object a RectTransform instead of a plain
        // Transform.
        var rect = (RectTransform)new SceneObject(name, root.Transform, isLayout: true) { Layer = root.Layer }.Transform;
        rect.Stretch();
        return rect;
    }

    private static SceneObject AddChild(SceneObject root, string name, float z) =>
        new(name, root.Transform) { Layer = root.Layer, Transform = { LocalPosition = new(0, 0, z) } };
}
