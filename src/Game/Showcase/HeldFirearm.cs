using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>
/// A firearm in its owner's hands, as he sees it. Put it right under the camera and tell it each frame what he does;
/// it is drawn whenever it is enabled. It hits nothing itself: that is for whoever listens to <see cref="Fired"/>.
/// </summary>
public sealed class HeldFirearm : Component
{
    private const float AimSeconds = 0.16f;
    private const float SprintSeconds = 0.2f;
    private const float SwayPerDegree = 0.16f;
    private const float WidestSway = 4;

    [Serialized]
    internal Animator _arms = null!;

    [Serialized]
    internal MuzzleFlash _flash = null!;

    [Serialized]
    internal ShellEjector _ejector = null!;

    [Serialized]
    internal int _magazineSize;

    [Serialized]
    internal float _secondsPerShot;

    [Serialized]
    internal float _reloadSeconds;

    [Serialized]
    internal float _drawSeconds;

    [Serialized]
    internal bool _isAutomatic;

    [Serialized]
    internal bool _loadsShellByShell;

    /// <summary>Seconds until the shot, draw or reload that is under way is over.</summary>
    private float _busy;
    private bool _wasTriggerHeld;
    private bool _isShotOwed;
    private float _aim;
    private float _sprint;
    private float _pace;
    private Vector2 _sway;

    public event Action? Fired;

    /// <summary>
    /// A sound is due: "Draw", "MagazineOut", "MagazineIn", "ShellIn", "ActionBack", "ActionForward", "Eject" or "DryFire".
    /// </summary>
    public event Action<string>? Handled;

    /// <summary>Metres a second over the ground; 0 in the air.</summary>
    public float Speed { get; set; }

    /// <summary>Aiming and the trigger come first.</summary>
    public bool IsSprinting { get; set; }
    public bool IsAiming { get; set; }
    public bool IsTriggerHeld { get; set; }

    /// <summary>0 at the hip, 1 with the sights on the camera's axis.</summary>
    public float AimFraction => Scalars.SmoothStep(0, 1, _aim);
    public int Rounds { get; private set; }
    public int MagazineSize => _magazineSize;
    public bool IsReloading { get; private set; }
    public Transform Muzzle => _flash.Transform;

    /// <summary>The view has turned by so many degrees, and the firearm lags behind.</summary>
    public void Look(float yaw, float pitch) =>
        _sway = Vector2.Clamp(
            _sway - SwayPerDegree * new Vector2(yaw, pitch),
            new Vector2(-WidestSway),
            new Vector2(WidestSway)
        );

    /// <summary>Does nothing if it is full or being reloaded.</summary>
    public void Reload()
    {
        if (!IsReloading && Rounds < _magazineSize)
        {
            (IsReloading, _busy, _isShotOwed) = (true, _reloadSeconds, false);
            _arms.CrossFade("Reload", 0.15f);
        }
    }

    protected override void Awake()
    {
        Rounds = _magazineSize;
        _arms.EventReached += OnHandled;
    }

    protected override void OnEnable()
    {
        (IsReloading, _isShotOwed, _busy, _aim) = (false, false, _drawSeconds, 0);
        _arms.Play("Hold");
        _arms.Play("Draw");
    }

    protected override void Update()
    {
        var wasBusy = _busy > 0;
        _isShotOwed |= IsTriggerHeld && !_wasTriggerHeld && (!IsReloading || _loadsShellByShell);
        _wasTriggerHeld = IsTriggerHeld;

        // What is left over from a wait counts towards the next, so the rate of fire does not hang on the frame rate.
        _busy = wasBusy ? _busy - Clock.DeltaTime : 0;
        if (_busy <= 0)
        {
            Act();
        }

        Carry(Clock.DeltaTime);
    }

    private void Act()
    {
        if (IsReloading)
        {
            Rounds = _loadsShellByShell ? Rounds + 1 : _magazineSize;
            IsReloading = Rounds < _magazineSize && !_isShotOwed;
            _busy = IsReloading ? _reloadSeconds : 0.1f;
            if (IsReloading)
            {
                _arms.Play("Reload");
            }
            else
            {
                _arms.CrossFade("Hold", 0.18f);
            }

            return;
        }

        _arms.CrossFade("Hold", 0.05f);
        if (_sprint < 0.3f && (_isShotOwed || _isAutomatic && IsTriggerHeld))
        {
            _isShotOwed = false;
            Shoot();
        }
    }

    private void Shoot()
    {
        if (Rounds == 0)
        {
            Handled?.Invoke("DryFire");
            Reload();
            return;
        }

        Rounds--;
        _busy += _secondsPerShot;
        _arms.Play(_aim > 0.5f ? "FireAimed" : "Fire");
        _flash.EmitMuzzleFlash();
        Fired?.Invoke();
    }

    private void Carry(float seconds)
    {
        var sprints = IsSprinting && !IsAiming && !IsTriggerHeld && !_isShotOwed;
        _aim = Scalars.MoveTowards(_aim, IsAiming && _arms.IsPlaying("Hold") ? 1 : 0, seconds / AimSeconds);
        _sprint = Scalars.MoveTowards(_sprint, sprints ? 1 : 0, seconds / SprintSeconds);
        _pace = float.Lerp(_pace, Speed, Scalars.Approach(10, seconds));
        _sway *= 1 - Scalars.Approach(10, seconds);
        _arms.SetFloat("Aim", AimFraction);
        _arms.SetFloat("Sprint", Scalars.SmoothStep(0, 1, _sprint));
        _arms.SetFloat("Speed", _pace);
        var sway = _sway * float.Lerp(1, 0.2f, AimFraction);
        _arms.Transform.LocalRotation = Quaternion.Euler(sway.Y, sway.X, sway.X);
    }

    private void OnHandled(AnimationEvent moment)
    {
        if (moment.Text == "Eject")
        {
            _ejector.EjectShell(0);
        }

        Handled?.Invoke(moment.Text);
    }
}
