using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>In an agent's place, has a character walk to and fro, crouch, and now and then jump and change firearms.</summary>
public sealed class RandomCharacterInput : Component, IAiAgent
{
    private IDisposable? _switchWeaponInterval;
    private IDisposable? _jumpInterval;
    private NetworkCharacterInput _networkCharacterInput = NetworkCharacterInputHelper.Default;

    public void EnableAI()
    {
        DisableAI();
        var random = Application.Random;
        _switchWeaponInterval = Streams
            .Interval(TimeSpan.FromSeconds(random.Range(25, 35)))
            .Subscribe(_ => _networkCharacterInput.DesiredCharacterState = CharacterState.EquippingFirearm);
        _jumpInterval = Streams
            .Interval(TimeSpan.FromSeconds(random.Range(15, 20)))
            .Subscribe(_ => _networkCharacterInput.DesiresJump = true);
    }

    public void DisableAI()
    {
        _switchWeaponInterval?.Dispose();
        _jumpInterval?.Dispose();
    }

    public void Tick(float deltaTime) { }

    /// <summary>What a timer has asked for is in one record, and not in the next.</summary>
    public NetworkCharacterInput GetInput()
    {
        var time = (float)Application.Clock.Time;
        var input = _networkCharacterInput with
        {
            DesiredMovementFraction = new(0, MathF.Sin(time * MathF.PI / 10)),
            DesiresCrouching = MathF.Sin(time * MathF.PI / 5) > 0,
        };
        _networkCharacterInput = NetworkCharacterInputHelper.Default;
        return input;
    }

    protected override void OnDestroy() => DisableAI();
}
