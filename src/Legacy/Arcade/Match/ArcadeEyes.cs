/*
 * Puts the camera into the body of a guest and draws the display over it. Update turns keys and
 * mouse into wishes on the avatar and the guest, unless an ArcadeRival still plays for them.
 * LateUpdate then moves the camera to the eyes and refreshes the texts. Both do nothing while the
 * guest has no avatar.
 */
using Engine.Input;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Characters;

namespace Legacy.Arcade.Match;

/// <summary>Sees with a guest's eyes, shows how they are and what has happened, and lets a person take over.</summary>
public sealed class ArcadeEyes : Component
{
    private const float DegreesPerCount = 0.12f;

    /// <summary>
    /// Holding any of these takes the body over from the rival.
    /// </summary>
    private static readonly Key[] Controls = [Key.W, Key.A, Key.S, Key.D, Key.Mouse0];

    private Text _news = null!;
    private Text _status = null!;
    private Text _clock = null!;
    /// <summary>
    /// No real count is -1, so the first comparison always differs and fills the texts.
    /// </summary>
    private (int News, int Health, int Ammo, bool HasBag) _shown = (-1, -1, -1, false);
    private (int Seconds, int Percent) _shownClock;
    private ArcadePlayer? _hidden;
    /// <summary>
    /// Kept here, while the yaw lives on the avatar.
    /// </summary>
    private float _pitch;

    public ArcadeGuest? Guest { get; set; }

    protected override void Awake()
    {
        var screen = Canvas.Create("ArcadeHud").SceneObject;
        var news = ArcadeMenu.AddBox(screen, "News", Anchor.BottomLeft, new(620, 210), new(30, 30), null);
        _news = ArcadeMenu.AddText(news, "", 22);
        _news.Alignment = Anchor.BottomLeft;
        var status = ArcadeMenu.AddBox(screen, "Status", Anchor.BottomRight, new(360, 60), new(-30, 30), null);
        _status = ArcadeMenu.AddText(status, "", 34);
        _status.Alignment = Anchor.BottomRight;
        _clock = ArcadeMenu.AddText(
            ArcadeMenu.AddBox(screen, "Clock", Anchor.Top, new(360, 60), new(0, -20), null),
            "",
            34
        );
        ArcadeMenu.AddBox(screen, "Crosshair", Anchor.Center, new(6, 6), default, new Shape { Corners = 3 });
        // Puts the display into the persistent scene, so it doesn't depend on the scene of this
        // component.
        Application.Scenes.Persistent.Add(screen);
    }

    protected override void Update()
    {
        if (Guest?.Avatar is not { } avatar)
        {
            return;
        }

        var (input, rival) = (Application.Input, Guest.SceneObject.Get<ArcadeRival>());
        if (rival is { Enabled: true })
        {
            // Nothing here enables the rival again, so a takeover lasts. The return drops the rest
            // of this frame's input, so the click that takes over doesn't also fire.
            rival.Enabled = !Array.Exists(Controls, key => input.IsHeld(key));
            return;
        }

        // Opposite keys held together cancel out to 0.
        float Along(Key less, Key more) => (input.IsHeld(more) ? 1 : 0) - (input.IsHeld(less) ? 1 : 0);
        input.Mouse.IsLocked = true;
        avatar.Walk = new(Along(Key.A, Key.D), Along(Key.S, Key.W));
        // Wraps the angle to half a turn either way: from 179 degrees, 25 counts add 3 and give
        // -178, not 182.
        avatar.Yaw = Scalars.DeltaAngle(0, avatar.Yaw + input.Mouse.Delta.X * DegreesPerCount);
        avatar.IsUsing = input.IsHeld(Key.E);
        _pitch = Math.Clamp(_pitch - input.Mouse.Delta.Y * DegreesPerCount, -80, 80);
        if (input.WasPressed(Key.Mouse0))
        {
            // The camera still has the pose of the last LateUpdate, so the shot goes where the
            // picture on the screen pointed.
            Guest.Shoot(Transform.Forward);
        }

        if (input.WasPressed(Key.R))
        {
            avatar.Reload();
        }

        if (input.WasPressed(Key.F))
        {
            avatar.UseAbility(AbilityType.ExplosiveWeapons);
        }
    }

    protected override void LateUpdate()
    {
        if (Guest?.Avatar is not { } avatar)
        {
            return;
        }

        // Runs once for each body, so a new one after a fall is hidden too.
        if (_hidden != avatar)
        {
            // Nobody sees their own head from within.
            _hidden = avatar;
            avatar.SceneObject.GetAllInChildren<Renderer>().ForEach(part => part.Enabled = false);
        }

        Transform.Pose = new(avatar.Eyes, Quaternion.Euler(_pitch, avatar.Yaw));
        var state = avatar.State;
        // The texts are rebuilt only when one of these four changes. NewsCount is used because the
        // number of kept news stops growing once the list is full. Health is rounded up, so 0
        // shows only when none is left.
        var now = (
            Guest.NewsCount,
            (int)MathF.Ceiling(state.HPNormalized * 100),
            avatar.AmmoInGun,
            state.IsCarryingBag
        );
        if (_shown != now)
        {
            _shown = now;
            _news.Value = string.Join('\n', Guest.News);
            _status.Value = $"{(_shown.HasBag ? "$   " : "")}+{_shown.Health}   {_shown.Ammo}/{avatar.AmmoInInventory}";
        }

        // The percentage is cut off, not rounded: 0.426 gives 42. It is shown from 1 to 99 only,
        // and 125 seconds read 2:05.
        var clock = (Guest.SecondsLeft, (int)(Guest.Drilled * 100));
        if (_shownClock != clock)
        {
            _shownClock = clock;
            _clock.Value =
                $"{_shownClock.Seconds / 60}:{_shownClock.Seconds % 60:00}"
                + (_shownClock.Percent is > 0 and < 100 ? $"   {_shownClock.Percent}%" : "");
        }
    }
}
