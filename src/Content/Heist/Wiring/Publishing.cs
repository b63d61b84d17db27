using Content.Ui;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Heist;

/// <summary>Makes things of a level publish signals to the crew. Each adds the roots and the team that are missing.</summary>
internal static class Publishing
{
    /// <summary>Once, when the first of the crew walks into the volume.</summary>
    public static SceneObject PublishesOnEntering(this SceneObject volume, Signal signal)
    {
        volume.Layer = LayerTable.IgnoreRaycast;
        var publisher = volume.AddInvoker(signal).SceneObject;
        publisher.Add<InvokeGenericGameEventOnTrigger>();
        volume.Add(
            new TriggerOnTriggerEnter
            {
                _triggerBehaviour = publisher.Add<TriggerBehaviour>(),
                _teamOwner = volume.Require<StaticTeamOwner>(),
                _triggerTeamType = TeamType.Friendlies,
            }
        );
        return volume;
    }

    /// <summary>When the object's own trigger fires: for a door, in whichever way it is opened.</summary>
    public static SceneObject PublishesOnTrigger(this SceneObject owner, Signal signal)
    {
        var receivers = owner.Require<TriggerBehaviour>()._overrideTriggerables;
        var receiver = owner.AddInvoker(signal).SceneObject.Add<InvokeGenericGameEventOnTrigger>();
        if (receivers is not [])
        {
            receivers.Add(receiver);
        }

        return owner;
    }

    /// <summary>Each time that one of the object's interactions is finished.</summary>
    public static SceneObject PublishesOnInteraction(this SceneObject owner, Signal signal) =>
        owner.AlsoOnInteraction(owner.AddInvoker(signal).SceneObject.Add<InvokeGenericGameEventOnInteraction>());

    /// <summary>For a component that publishes by itself. The event carries the signal's number or place, and all that the owner provides.</summary>
    public static GenericGameEventInvoker AddInvoker(this SceneObject owner, Signal signal)
    {
        owner.Ensure<NetworkObject>();
        var team =
            owner.Get<StaticTeamOwner>() ?? owner.Add(new StaticTeamOwner { TeamId = NetworkTeamId.Heisters.Id });
        team._gameEventRoot = owner.Ensure<GameEventRoot>();

        var publisher = owner.AddChild(signal.ToString());
        foreach (var (type, _, value) in signal.Constraints)
        {
            if (type == MetaDataType.Specialization)
            {
                publisher.Add(new SpecializationMetadataProvider { _specialization = value });
            }
            else if (type == MetaDataType.Location)
            {
                publisher.Add(new LocationMetadataProvider { _location = (MetaDataLocation)value });
            }
        }

        IProvideMetaData[] providers = [.. publisher.GetAll<IProvideMetaData>(), .. owner.GetAll<IProvideMetaData>()];
        var metaData = publisher.Add(new MetaDataRoot { _metaDataProviders = providers });
        return publisher.Add(
            new GenericGameEventInvoker { _genericGameEventVariant = signal.Variant, _metaDataRoot = metaData }
        );
    }
}
