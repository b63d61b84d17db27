using Content.Characters;
using Content.Stats;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Firearms;

/// <summary>
/// All that makes one firearm. Places are millimetres from the top of the grip, z towards the muzzle; poses of hands
/// and of moving parts are metres from there. Meshes, clips and templates of both views follow from it.
/// </summary>
internal sealed record FirearmDesign(string Name, Action<Gunsmith> Draw)
{
    public required Vector3 Muzzle { get; init; }

    /// <summary>The rear sight, on the line of sight.</summary>
    public required Vector3 Sight { get; init; }

    /// <summary>How far behind the sight the eye is.</summary>
    public required float EyeRelief { get; init; }

    /// <summary>Where cases fly out.</summary>
    public required Vector3 Port { get; init; }

    /// <summary>Where a round goes in.</summary>
    public required Vector3 MagazineWell { get; init; }

    /// <summary>The top of the rail, or of the slide, in the middle of where a sight is clamped on.</summary>
    public required Mount Rail { get; init; }

    /// <summary>What an attachment to the magazine takes the place of.</summary>
    public required Mount MagazineFoot { get; init; }

    /// <summary>The underside of the fore-end, before the hand; a firearm without one has sleeves for its grip.</summary>
    public Mount ForeEnd { get; init; } = new(Part.Frame, Vector3.Zero);

    /// <summary>What rests against the shoulder; a handgun has none.</summary>
    public Vector3? Butt { get; init; }

    public required Arm SupportHand { get; init; }

    /// <summary>How far the slide, bolt or pump goes back.</summary>
    public required float ActionTravel { get; init; }

    /// <summary>Whether the support hand works the action after each shot.</summary>
    public bool IsPumped { get; init; }

    /// <summary>The knob at which the right hand works the bolt after each shot.</summary>
    public Vector3? Bolt { get; init; }

    /// <summary>Whether spent cases stay in it until it is reloaded.</summary>
    public bool KeepsCases { get; init; }

    /// <summary>About which place, and by how many degrees, the cover or the cylinder opens.</summary>
    public (Vector3 Hinge, Vector3 Turn) Cover { get; init; }
    public bool IsSilenced { get; init; }
    public required Func<FirearmDesign, Reload> Reloading { get; init; }

    /// <summary>How hard it kicks and flames in the eyes of others; a rifle has 1.</summary>
    public float Recoil { get; init; } = 1;
    public required HandKick Kick { get; init; }

    public bool IsShotgun => Stats.Category == FirearmCategory.Shotgun;

    /// <summary>Whether its magazine is where the right forearm would be.</summary>
    public bool IsFedBehindGrip => MagazineWell.Z < -100;
    public int MagazineSize => Stats.MagazineSize;
    public float SecondsPerShot => Stats.FireCooldownDuration;

    /// <summary>For the magazine, or for one shell.</summary>
    public float ReloadSeconds => Stats.ReloadDuration;
    public float DrawSeconds => Stats.EquipDuration;

    public Reload Reload => Reloading(this);

    public float RecoilSeconds => Math.Max(SecondsPerShot, 0.2f);

    public Handling AtRest => new(SupportHand, Pose.Identity);

    /// <summary>Whether a hand has to chamber the next round.</summary>
    public bool IsWorked => IsPumped || Bolt is not null;

    /// <summary>For the bake cache: all that clips of it depend on, besides code.</summary>
    public object Key => (Name, Stats);

    private FirearmStats Stats => FirearmSheets.All[Name].Value.FirearmStats;

    /// <summary>The action going back and forth after a shot, from 0 to 1 of <see cref="RecoilSeconds"/>.</summary>
    public Handling Cycling(float time)
    {
        if (Bolt is { } knob)
        {
            return Bolting(knob, time);
        }

        if (!IsPumped)
        {
            return AtRest with { Action = Keys.Of((0, 0), (0.09f, 1), (0.32f, 0))(time) };
        }

        var pump = Keys.Of((0.34f, 0), (0.6f, 1), (0.66f, 1), (0.92f, 0))(time);
        return new Handling(SupportHand.Moved(0, 0, -pump * ActionTravel / 1000), Pose.Identity, pump);
    }

    /// <summary>Where the cover, or what lies in it, is once it is so far open.</summary>
    public Pose Opened(float amount)
    {
        var (hinge, turn) = (new Pose(Cover.Hinge / 1000), amount * Cover.Turn);
        return hinge * new Pose(Vector3.Zero, Quaternion.Euler(turn.X, turn.Y, turn.Z)) * hinge.Inverse();
    }

    /// <summary>The trigger finger leaves for the bolt, draws it back, shuts it and comes home.</summary>
    private Handling Bolting(Vector3 knob, float time)
    {
        var travel = ActionTravel / 1000;
        var (shut, rest) = (AtRest with { RightHand = Grips.OnKnob(knob) }, AtRest);
        var back = shut with { RightHand = shut.RightHand.Moved(0, 0.01f, -travel), Action = 1 };
        return Keys.Of(
            Handling.Lerp,
            (0.12f, rest),
            (0.32f, shut),
            (0.5f, back),
            (0.56f, back),
            (0.72f, shut),
            (0.95f, rest)
        )(time);
    }
}
