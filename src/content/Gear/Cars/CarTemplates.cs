/*
 * Assembles a template for every car in the table and puts it, with its portrait, into the content
 * bundles. Meshes and portraits are made first, then a loop joins each result to its table row and
 * builds the hierarchy: a chassis that carries driver, body and axles, beside a shadow and a
 * bumper on the root. The animator controller, paint and axle mesh are shared by all cars. Object
 * names must agree with the paths in CarAnimator's clips, and the effects must be added before the
 * driver is hidden.
 */
using Talvo.Art;
using Talvo.Art.Figures;
using Talvo.Art.Gear;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Character;
using Talvo.Content.Agents;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Effects;
using Talvo.Definitions;
using Talvo.Effects;
using Talvo.MoodSetting;
using Talvo.Rendering;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Gear.Cars;

/// <summary>The car templates. Each includes its owner as driver, because the runner's own model is hidden during a ride.</summary>
internal sealed class CarTemplates : IContentProvider
{
    /// <summary>
    /// The loop adds templates in the order of these rows, so a new car belongs at its place in the
    /// enum's order.
    /// </summary>
    private static readonly (VehicleType Type, CharacterSkinType Driver, CarLook Look)[] Cars =
    [
        (VehicleType.Car_01, CharacterSkinType.Rennik1, new(Color.Hex("F0604A"), Color.Hex("FFF0D8"), Color.Hex("F3D9B0"))),
        (
            VehicleType.Car_02,
            CharacterSkinType.Dravel1,
            new(Color.Hex("14605E"), Color.Hex("F4E6C4"), Color.Hex("C98A52")) { Stretch = 0.45f, HasSpareWheel = true }
        ),
        (
            VehicleType.Car_03,
            CharacterSkinType.Yarla1,
            new(Color.Hex("33285A"), Color.Hex("FF4F9A"), Color.Hex("7C5BD0")) { HasWing = true }
        ),
    ];

    /// <summary>
    /// One material serves all cars, so a value set on it, such as the gloss, changes every one of
    /// them.
    /// </summary>
    private readonly Material _paint = new(Shaders.Figure) { Name = "Car" };
    /// <summary>
    /// The same mesh is used for the front and rear axle of each car.
    /// </summary>
    private readonly Mesh _axle = CarBody.BuildAxle().ToMesh("Axle");

    /// <summary>In <see cref="VehicleType"/> order.</summary>
    public List<SceneObject> All { get; } = [];

    /// <summary>
    /// The enum name is the template's name, for example "Car_01", and its portrait is then "icon
    /// Car_01".
    /// </summary>
    public static string NameOf(VehicleType type) => $"{type}";

    public static string PortraitOf(VehicleType type) => $"icon {type}";

    public async Task AddTo(ContentBuilder content)
    {
        var agents = await content.Of<AgentTemplates>();
        var effects = await content.Of<CarEffects>();
        var shadow = (await content.Of<LaneObjectMaterials>()).Shadow;
        var animator = await content.Make("Baking car animations", CarAnimator.Make);
        var built = await content.Make("Building cars", Cars, car => Build(new CarBody(car.Look)));
        _paint.Values.Set("_Gloss", 0.6f);
        // Rows and built parts are paired by position, so both must keep the same order.
        foreach (var ((type, driver, look), (body, mesh, portrait)) in Cars.Zip(built))
        {
            var car = SceneObject.Template(NameOf(type));
            car.Add<Animator>().Controller = animator;
            // The animator sits on the root and its tracks start with this name. The driver goes
            // below it for the same reason, and leans along with the car.
            var seat = new SceneObject(CarAnimator.Chassis, car.Transform);
            AgentBuilder.AddBody(seat.Transform, agents.MeshOf(driver), agents.Material);
            var driverModel = seat.GetInChildren<SkinnedMeshRenderer>()!.SceneObject;
            driverModel.Name = CarAnimator.Driver;
            AddCar(seat, body, mesh);
            AddBumper(car, look);
            // The shadow hangs on the root, so it stays flat on the ground while the chassis leans
            // and bounces.
            AddMesh("Shadow", car.Transform, Shadow(look).ToMesh("Car shadow"), shadow);
            // This creates the event manager that HideUntilBoarded relies on, so the two calls
            // cannot be swapped.
            effects.AddTo(car, seat, body);
            HideUntilBoarded(car, driverModel);
            Shadowmaps.AddSetter(car, isMoving: true);
            All.Add(car);
            content.Bundle("common").Add(car);
            content.Bundle("gui").Add(Portrait.CreateSprite(PortraitOf(type), portrait));
        }
    }

    /// <summary>Builds the shadow of a car. A second quad darkens the ground below the rear bumper, which faces the camera.</summary>
    private static MeshBuilder Shadow(CarLook look) =>
        new MeshBuilder()
            .Add(SoftQuads.BoxShadow(1.45f, 2.7f + look.Stretch), Pose.At(0, 0, -0.25f - look.Stretch / 2))
            .Add(SoftQuads.BoxShadow(1.3f, 1.2f), Pose.At(0.1f, 0, -1.2f - look.Stretch));

    /// <summary>
    /// Returns the body along with its mesh because the loop still needs its axle and exhaust
    /// positions.
    /// </summary>
    private static (CarBody Body, Mesh Mesh, byte[] Portrait) Build(CarBody body) => (body, body.Make(), body.PaintPortrait());

    private void AddCar(SceneObject seat, CarBody body, Mesh mesh)
    {
        var rim = AddMesh("Body", seat.Transform, mesh, _paint).SceneObject.Add<MaterialLocalRimShaderAnimator>();
        rim._lightDirection = new(0.55f, 0.6f, 0);
        // Axles are children of the chassis under the names that the roll clip addresses;
        // elsewhere they would not spin.
        AddMesh(CarAnimator.FrontAxle, seat.Transform, _axle, _paint, body.FrontAxle);
        AddMesh(CarAnimator.RearAxle, seat.Transform, _axle, _paint, body.RearAxle);
    }

    /// <summary>The car that waits beside the road is a copy of the same template, and it must be empty.</summary>
    private static void HideUntilBoarded(SceneObject car, SceneObject driver)
    {
        // Copies start with the driver switched off, and the awake event on a copy's own manager
        // switches it on.
        driver.IsActive = false;
        car.Get<FxEventManager>()!
            .Add(FxEventType.INGAME_CH_Awake, new FxActionEnableDisableGameObject { gameObject = driver, stateToChange = true });
    }

    /// <summary>Adds the car's trigger collider on a child object, which is inactive outside rides.</summary>
    private static void AddBumper(SceneObject car, CarLook look)
    {
        var bumper = new SceneObject("Bumper", car.Transform) { Layer = Layers.Number("Character") };
        // Stretch lengthens the box only to the rear. At 0.45 the centre is at z -0.175 and the
        // length 3.45, so the front stays at 1.55 as without stretch, while the rear moves from
        // -1.45 to -1.9.
        var box = bumper.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 0.6f, 0.05f - look.Stretch / 2), new(1.2f, 1, 3 + look.Stretch));
        bumper.Add<MoodSetterActor>();
        bumper.Add<ColliderTrigger>();
    }
}
