/*
 * Tests the renderer that draws agent models into a texture for the GUI, by looking at its
 * texture, its camera and the models under its character parent. The constructor takes the
 * renderer and the sorted agents from the GUI service, and the tests add agents by their index in
 * that list. An agent stands at X = 2 * index, which the expected camera and model positions rely
 * on. The hub may already have put its agent there, so tests that count models call Clear first.
 */
using Talvo.Data;
using Talvo.GUI;
using Talvo.Player;

namespace Talvo.Game.Tests.Screens;

public sealed class CharacterRendererTests : ScreenTest
{
    private const int Reference = -1;

    private readonly CharacterRenderer _renderer;
    private readonly List<CharacterSkin> _agents;

    public CharacterRendererTests()
    {
        var gui = ServiceLocator.Get<GUIService>();
        (_renderer, _agents) = (gui.GetCharacterRenderer(), gui.SortedCharacterSkins);
    }

    private static GUIItem3D? Frame => Gui.SceneObject.GetInChildren<GUIItem3D>();
    private float CameraX => _renderer.cameraParent.LocalPosition.X;

    [Fact]
    public void The_texture_is_sized_by_the_height_of_the_window()
    {
        // The heights lie on both sides of each limit: the texture grows to 1536 at 1280 and to
        // 2048 at 1920.
        foreach (var (height, size) in (ReadOnlySpan<(int, int)>)[(1279, 1024), (1280, 1536), (1919, 1536), (1920, 2048)])
        {
            Resize(height * 9 / 16, height);
            _renderer.Clear();
            Add(0);
            Assert.Equal(size, _renderer.GetRenderTexture()!.Width);
        }
    }

    [Fact]
    public void The_camera_follows_swipes_within_the_row_except_while_it_glides()
    {
        Add(0);
        Add(3);
        _renderer.ShowCharacter(_agents[0].ID, Reference, moveTo: false, playActionAnimation: false);
        // The tuple is evaluated from left to right, so CameraX is read after the swipe. From 0, a
        // swipe of -0.5 stays at the start of the row, and 7 gets only to 2, although an agent
        // stands at 6.
        Assert.Equal((true, 0), (_renderer.SetCameraPosition(-0.5f), CameraX));
        Assert.Equal((true, 2), (_renderer.SetCameraPosition(7), CameraX));

        _renderer.ShowCharacter(_agents[3].ID, Reference, moveTo: true, playActionAnimation: true);
        Run(3);
        Assert.False(_renderer.SetCameraPosition(0.5f));
        Assert.InRange(CameraX, 2.1f, 5.9f);

        Run(30);
        Assert.Equal(6, CameraX);
        Assert.Contains(_renderer.characterParent.Children, model => model.LocalPosition.X == CameraX);
        Assert.Equal((true, 5), (_renderer.SetCameraPosition(-0.5f), CameraX));
    }

    [Fact]
    public void The_camera_runs_until_its_last_reference_is_gone()
    {
        _renderer.Enable(Reference);

        Finish(GameActions.LeaveHub());
        Run(2);
        // The hub is gone, so only the test's own reference still keeps the camera on.
        Assert.True(_renderer._camera.IsActiveAndEnabled);

        _renderer.Disable(Reference);
        Assert.False(_renderer._camera.IsActiveAndEnabled);
    }

    [Fact]
    public void Agents_requested_at_the_same_time_all_appear_once()
    {
        _renderer.Clear();

        Finish(Task.WhenAll(new[] { 0, 3, 1, 3 }.Select(AddAsync)));
        Run();

        Assert.Equal([0, 2, 6], _renderer.characterParent.Children.Select(model => model.LocalPosition.X).Order());
    }

    [Fact]
    public void An_agent_that_failed_to_load_is_loaded_by_a_later_request()
    {
        var assets = (CharacterData)AssetDataBase.Instance.GetItemAssetData(_agents[2].ID)!;
        var model = assets.UIPrefab;
        _renderer.Clear();

        assets.UIPrefab = null!;
        Assert.Throws<InvalidOperationException>(() => Add(2));
        assets.UIPrefab = model;
        Add(2);
        Run();

        // A single model at 4, the place of index 2, shows that the failed attempt neither left a
        // model behind nor blocked the second one.
        Assert.Equal(4, Assert.Single(_renderer.characterParent.Children).LocalPosition.X);
    }

    [Fact]
    public void The_laser_scans_the_agent_of_the_hub_once_after_a_delay()
    {
        Finish(GameActions.ReopenHub(mode: null));
        Run();
        WaitFor(() => Frame?.MeshRenderer.IsActiveAndEnabled == true);
        var material = Frame!.MeshRenderer.Material!;
        Assert.Same(_renderer.GetRenderTexture(), material.MainTexture);

        // The readings fall at 1.25, 2.5 and 4.5 seconds in total, in steps of 0.05 seconds: the
        // scan has not begun, is halfway, and rests at its end value of 0.53 instead of starting
        // over.
        foreach (var (seconds, expected) in (ReadOnlySpan<(float, float)>)[(1.25f, 0), (1.25f, 0.265f), (2, 0.53f)])
        {
            Run((int)(seconds / 0.05f), 0.05f);
            Assert.Equal(expected, material.Values.GetFloat("_ScrollProgress"), tolerance: 0.03f);
        }
    }

    private void Add(int index) => Finish(AddAsync(index));

    private Task AddAsync(int index) => _renderer.AddCharacterAsync(new(_agents[index], PlayLaserAnimation: false, LaserStartDelay: 0));
}
