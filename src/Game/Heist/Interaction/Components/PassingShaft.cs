using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Has the wall of a shaft pass by, and its motor run, while somebody rides in the lift.</summary>
public sealed class PassingShaft : Component
{
    /// <summary>On which he holds the button for so long.</summary>
    [Serialized]
    internal Interactable _lift = null!;

    [Serialized]
    internal Transform _rock = null!;

    [Serialized]
    internal SceneObject _motor = null!;

    /// <summary>Metres after which the rock looks as before.</summary>
    [Serialized]
    internal float _period = 1;

    /// <summary>Metres in a second; it sinks while the lift goes up.</summary>
    [Serialized]
    internal float _speed = 1;

    private float _way;

    protected override void Update()
    {
        var isRunning = _lift.HasValidObject() && _lift.InteractionInProgress;
        if (_motor.IsActive != isRunning)
        {
            _motor.IsActive = isRunning;
        }

        if (isRunning)
        {
            _way = (_way + _speed * Clock.DeltaTime + _period) % _period;
            _rock.LocalPosition = new(0, _way, 0);
        }
    }
}
