using Engine.Input;
using Game.Tests.Characters;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Combat;

public sealed class AimingAidTests : IDisposable
{
    private readonly Arena _arena = new(
        new PlayerCharacterInput(),
        new FixedLoadout
        {
            Firearm = Fighters.Exact,
            HitPoints = new() { MaxHealth = 1000 },
        },
        new AimSensor(),
        new PointDetector(),
        new AutoFire()
    );

    private readonly CharacterStateMachine _player;
    private readonly CharacterStateMachine _enemy;

    public AimingAidTests()
    {
        _player = _arena.Enter();
        _enemy = _arena.Spawn(null, new(0, 0, 8));
        Session.Pass(1);
    }

    private TestSession Session => _arena.Session;
    private SettingsModel Settings => _arena.ScopeOf(Session.Host).Resolve<SettingsModel>();

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(true, false, true)]
    [InlineData(false, false, false)]
    [InlineData(true, true, false)]
    public void Aim_assist_follows_an_enemy_a_part_of_the_way(bool isWanted, bool isTeamMate, bool helps)
    {
        Settings.GraphicsSettings.FieldOfView.Value.Value = 75;
        Settings.ControlSettings.AimAssistEnabled.Value.Value = isWanted;
        _enemy.SceneObject.Require<TeamOwner>().Team = isTeamMate ? NetworkTeamId.Heisters : NetworkTeamId.Cops;
        Session.Step(2);

        Session.Host.Application.Input.Feed.Press(Key.D);
        Session.Pass(0.25f);

        var whole = float.RadiansToDegrees(MathF.Atan2(-_player.Feet.X, 8));
        var turned = _player.Controller.FixedData.LookYaw;
        whole.ShouldBeLessThan(-2);
        (turned / whole).ShouldBeInRange(helps ? 0.1f : 0, helps ? 0.6f : 0);
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(false, true, false)]
    [InlineData(true, false, false)]
    public void Auto_fire_shoots_whoever_is_under_the_crosshair_once_the_heist_is_no_secret(
        bool isWanted,
        bool isAlerted,
        bool shoots
    )
    {
        Settings.ShootModeSettings.AutoFireModeEnabled.Value.Value = isWanted;
        if (isAlerted)
        {
            _arena.Match.SceneObject.Require<GlobalHeistAlertness>().AlertEveryone(null!, default(Vector3));
        }

        Session.Pass(1.5f);

        (_enemy.Health < 1000).ShouldBe(shoots);
    }
}
