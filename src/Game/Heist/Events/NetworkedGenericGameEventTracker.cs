using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Reacts to a count of game events, on every peer.</summary>
public interface IHandleNetworkValueChanges
{
    void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker);
}

/// <summary>Shows a tracker's count to all peers, and tells its handlers there unless its object is switched off.</summary>
public sealed partial class NetworkedGenericGameEventTracker
    : NetworkBehaviour,
        IHandleGenericGameEventTrackerValueChanges
{
    [Serialized]
    internal IHandleNetworkValueChanges[] _networkValueChangeHandlers = [];

    private int? _value;
    private int _valueOnArrival;

    [Networked(nameof(TellHandlers))]
    public partial int Value { get; private set; }

    /// <summary>Whether the count stood there before this peer came, who has missed the moment.</summary>
    public bool IsOldNews => !HasStateAuthority && Value == _valueOnArrival;

    public GenericGameEventTracker? GenericGameEventTracker
    {
        get;
        set
        {
            field?.ValueChangeHandler = null;
            field = value;
            field?.ValueChangeHandler = this;
        }
    }

    public void OnGenericGameEventTrackerValueChange(int value)
    {
        if (Object is { IsValid: true })
        {
            Value = value;
        }
        else
        {
            _value = value;
        }
    }

    protected override void Spawned()
    {
        if (_value is { } pending)
        {
            (Value, _value) = (pending, null);
        }

        _valueOnArrival = Value;
    }

    private void TellHandlers()
    {
        if (!SceneObject.IsActive)
        {
            return;
        }

        foreach (var handler in _networkValueChangeHandlers)
        {
            if (handler.IsAlive())
            {
                handler.OnNetworkValueChanged(this);
            }
        }
    }
}
