/*
 * Checks how sprites become quads on the device: when neighbours share a mesh, when that mesh is
 * sent again, and how size, border, pivot and opacity shape its vertices. Tests add sprites, call
 * Draw and read the recorded items, where a sprite without a border takes four vertices. The
 * expected numbers follow from sprite sizes in units, not pixels.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class SpriteTests : DrawingTest
{
    [Fact]
    public void Consecutive_sprites_with_equal_state_are_batched()
    {
        var paint = CreateMaterial("sprites", Blending.Alpha);
        var sheet = new Texture(4, 4);
        AddSprite(paint, new(0, 0, 9), sheet);
        AddSprite(paint, new(1, 0, 9), sheet);
        AddSprite(paint, new(2, 0, 9), new(4, 4));
        // The two mask vectors are set separately, so these sprites can share a batch only if
        // their overrides are compared by value.
        AddSprite(paint, new(0, 0, 8), sheet).Overrides.Set("_Mask", new Vector4(-9, -9, 9, 9));
        AddSprite(paint, new(1, 0, 8), sheet).Overrides.Set("_Mask", new Vector4(-9, -9, 9, 9));

        Draw();

        // Dividing by four turns vertices into sprites: two share the sheet, one has its own
        // texture, and two share sheet and mask.
        Assert.Equal([2, 1, 2], Device.Items.Select(item => item.Mesh.VertexCount / 4));
        Assert.Same(sheet, Device.Items[0].Overrides!.GetTexture("_MainTex"));
        Assert.Equal(9, Device.Items[2].Overrides!.GetVector("_Mask").W);
    }

    [Fact]
    public void Unchanged_sprites_are_not_uploaded_again()
    {
        var moving = AddSprite(CreateMaterial("sprite"), new(0, 0, 9));
        Draw();
        var sent = Device.Items[0].Mesh.Version;

        Draw();
        Assert.Equal(sent, Device.Items[0].Mesh.Version);

        // A new position changes the vertices, so the mesh has to get a new version.
        moving.Transform.Position += Vector3.UnitX;
        Draw();
        Assert.NotEqual(sent, Device.Items[0].Mesh.Version);
    }

    [Theory]
    [InlineData(10, new float[] { -5, -4, 4, 5 })]
    [InlineData(1, new float[] { -0.5f, 0, 0.5f })]
    public void A_stretched_sprite_keeps_its_border_as_far_as_it_fits(float width, float[] cuts)
    {
        var renderer = AddSprite(CreateMaterial("panel"), new(0, 0, 20));
        // A border of 8 pixels at 8 pixels per unit is 1 unit wide. At width 10 the cuts lie at
        // -5, -4, 4 and 5; at width 1 the borders shrink to half a unit and meet at 0.
        renderer.Sprite = new(new(32, 32), new(0, 0, 32, 32), pixelsPerUnit: 8, border: new(8, 0, 8, 0));
        renderer.Size = new(width, 2);

        Draw();

        var mesh = Device.Items[0].Mesh;
        Assert.Equal(cuts, mesh.Vertices.Take(mesh.VertexCount).Select(vertex => vertex.X).Distinct().Order());
    }

    [Fact]
    public void A_sprite_defaults_to_its_native_size()
    {
        var renderer = AddSprite(CreateMaterial("icon"), default);
        Assert.Equal(Vector2.One, renderer.Size);

        renderer.Size = new(3, 2);
        Assert.Equal(new(3, 2), renderer.Size);

        // A zero size stands for the native one, so setting it drops the size chosen before.
        renderer.Size = default;
        Assert.Equal(Vector2.One, renderer.Size);
    }

    [Fact]
    public void A_sprite_on_a_layout_rectangle_grows_away_from_its_pivot()
    {
        var bar = new SceneObject("bar", isLayout: true);
        ((RectTransform)bar.Transform).Pivot = new(0, 0.5f);
        bar.Transform.Position = new(0, 0, 9);
        var renderer = bar.Add<SpriteRenderer>();
        renderer.SharedMaterial = CreateMaterial("bar");
        renderer.Sprite = new(new(4, 4), new(0, 0, 4, 4));
        renderer.Size = new(3, 2);

        Draw();

        var vertices = Device.Items[0].Mesh.Vertices.Take(4).ToArray();
        Assert.Equal((0, 3), (vertices.Min(vertex => vertex.X), vertices.Max(vertex => vertex.X)));
        Assert.Equal((-1, 1), (vertices.Min(vertex => vertex.Y), vertices.Max(vertex => vertex.Y)));
        // The bounds are given as centre and half size: 3 by 2 units starting at the pivot put the
        // centre at X 1.5.
        Assert.Equal(new(new(1.5f, 0, 9), new(1.5f, 1, 0)), renderer.Bounds);
    }

    [Fact]
    public void The_opacities_of_nested_rectangles_fade_only_the_sprites_below_them()
    {
        var material = CreateMaterial("sprites", Blending.Alpha);
        var texture = new Texture(4, 4);
        var outer = (RectTransform)new SceneObject("outer", isLayout: true).Transform;
        var inner = (RectTransform)new SceneObject("inner", outer, isLayout: true).Transform;
        var faded = inner.SceneObject.Add<SpriteRenderer>();
        (faded.Sprite, faded.SharedMaterial) = (AddSprite(material, new(0, 0, 9), texture).Sprite, material);
        outer.Position = new(0, 0, 9);
        (outer.Opacity, inner.Opacity) = (0.5f, 0.4f);

        Draw();

        var mesh = Assert.Single(Device.Items).Mesh;
        // Opacities multiply down the tree, 0.5 * 0.4 = 0.2. They end up in the vertex colours, so
        // both sprites still fit one batch; vertex 4 begins the second quad.
        Assert.Equal((0.2f, 1), (mesh.Colors[0].A, mesh.Colors[4].A));
    }
}
