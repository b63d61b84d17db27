/*
 * Lets the menu's camera visit two corners of the arcade and return. AddTo builds a hidden view
 * with the buttons and adds the component, and Start connects the buttons to the methods. Open
 * remembers where the camera stood, swaps the views and goes to the bench; Leave puts both back.
 * Whether a visit is under way is told by _hall alone.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Ui;

namespace Legacy.Arcade;

/// <summary>Takes the menu's camera to the workbench and to the wardrobe, and back to the hall.</summary>
public sealed class GunRoom : Component
{
    private const string ViewName = nameof(GunRoom);

    /// <summary>In front of the middle of whatever is looked at.</summary>
    private static readonly Vector3 Place = new(0, 1.65f, -2.7f);
    /// <summary>
    /// In the corner's space, like Place. From 1.65 down to 1.45 over a distance of 2.7, the camera
    /// looks down by about four degrees.
    /// </summary>
    private static readonly Vector3 Target = new(0, 1.45f, 0);

    /// <summary>The menu's tab that leads here.</summary>
    [Serialized]
    internal Button _door = null!;

    [Serialized]
    internal Button _bench = null!;

    [Serialized]
    internal Button _wardrobe = null!;

    [Serialized]
    internal Button _back = null!;

    /// <summary>
    /// Where the camera goes back to, or null while it is in the hall.
    /// </summary>
    private Pose? _hall;

    /// <summary>Exhibits have cameras of their own, which are off.</summary>
    private Transform Eye => Application.Scenes.FindAll<Camera>().First(camera => camera.Enabled).Transform;

    internal static void AddTo(SceneObject menu, Button door)
    {
        // Created ahead of the view so that the builder can fill in its buttons, and added to the
        // menu after that, as Start subscribes to all four.
        var room = new GunRoom { _door = door };
        ArcadeMenu.AddView(
            menu,
            ViewName,
            view =>
            {
                room._bench = ArcadeMenu.AddButton(view, "Arcade_Workbench", Anchor.TopLeft, new(60, -60));
                room._wardrobe = ArcadeMenu.AddButton(view, "Arcade_Wardrobe", Anchor.TopLeft, new(350, -60));
                room._back = ArcadeMenu.AddButton(view, "Arcade_SafeBack", Anchor.TopRight, new(-60, -60));
                room._bench.SceneObject.Add<SetDefaultObject>();
            },
            isVisible: false
        );
        menu.Add(room);
    }

    public void Open()
    {
        // Must come before the camera moves. If the room is opened again during a visit, the first
        // pose is kept; otherwise Leave would return to the bench and not to the hall.
        _hall ??= Eye.Pose;
        Application.Views.Hide("MainMenu");
        Application.Views.Hide("MainMenuBar");
        Application.Views.Show(ViewName);
        LookAtBench();
    }

    protected override void Start()
    {
        _door.Clicks.Subscribe(_ => Open()).AddTo(this);
        _bench.Clicks.Subscribe(_ => LookAtBench()).AddTo(this);
        _wardrobe.Clicks.Subscribe(_ => LookAt(Corner.Of(Wardrobe.ArmourRack), middle: 0.7f)).AddTo(this);
        _back.Clicks.Subscribe(_ => Leave()).AddTo(this);
    }

    protected override void Update()
    {
        // Back is heard in the hall as well, where Leave finds no pose and does nothing.
        if (Application.Ui.Focus.WasBackPressed)
        {
            Leave();
        }
    }

    private void LookAtBench() => LookAt(Corner.Of(Workbench.WeaponBench), middle: 0);

    private void LookAt(Corner corner, float middle)
    {
        // Eye searches the scenes on each read and throws if no camera is enabled, so it is read
        // once. The shift applies to eye and target alike, which moves the view sideways without
        // turning it; the corner's pose then turns both to its own yaw.
        var (eye, aside) = (Eye, new Vector3(middle, 0, 0));
        eye.Position = corner.Pose.TransformPoint(Place + aside);
        eye.LookAt(corner.Pose.TransformPoint(Target + aside));
    }

    private void Leave()
    {
        // The pose is copied before _hall is cleared, so a second call changes neither the camera
        // nor the views.
        if (_hall is { } hall)
        {
            (Eye.Pose, _hall) = (hall, null);
            Application.Views.Hide(ViewName);
            Application.Views.Show("MainMenu");
            Application.Views.Show("MainMenuBar");
        }
    }
}
