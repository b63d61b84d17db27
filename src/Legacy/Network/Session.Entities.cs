/*
 * Creates, shows and removes the entities of a session and keeps clients in step with the server.
 * Instantiate, Destroy, SetController and LoadScene run on the server, make the change there and
 * tell the guests; TakeEntity reads on a client what SendEntity wrote. Attach and Detach do the
 * local work on both sides and change _entities and _attached together. SendStates writes changed
 * state to each guest through the feed that SendEntity set up, and ShowStates blends it in on
 * clients.
 */
using Engine;
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Legacy.Online;
using Legacy.Scenes;
using Legacy.Schema;

namespace Legacy.Network;

public sealed partial class Session
{
    /// <summary>
    /// Twenty sendings a second at most.
    /// </summary>
    private const float SecondsBetweenStates = 0.05f;
    private const int FramesToCover = 3;

    private static readonly Limits PackedRotation = new(-1, 1, 100);

    private readonly Dictionary<int, Entity> _entities = [];
    private readonly Dictionary<TemplateId, (Guid State, SceneObject Template)> _templates = [];
    private readonly Queue<State> _departed = [];
    /// <summary>
    /// Replaced by a new array at each change, not altered in place, so a loop over it may attach
    /// and detach entities.
    /// </summary>
    private Entity[] _attached = [];
    private string? _scene;

    /// <summary>What a client is about to load, and in which frame.</summary>
    private (string Name, int Frame)? _nextScene;
    private int _lastEntity;
    private float _untilStates;

    public IReadOnlyList<Entity> Entities => _attached;

    /// <summary>
    /// Null for an unknown number, and so for 0, which Instantiate does not give out.
    /// </summary>
    public Entity? Find(int number) => _entities.GetValueOrDefault(number);

    /// <summary>Every peer has to know of a template, and of the key of its entities' state, before one is made.</summary>
    public void AddTemplate(TemplateId id, Guid state, SceneObject template) => _templates[id] = (state, template);

    /// <summary>On the server: makes an entity on every peer, now and for those who come later.</summary>
    public Entity Instantiate(TemplateId id, Pose pose, int controller = Server)
    {
        RequireServer();
        // Numbers run from 1 to Entity.LastNumber and then start over: after LastNumber the
        // remainder is 0 and the next number 1. Those still in use are skipped.
        do
        {
            _lastEntity = _lastEntity % Entity.LastNumber + 1;
        } while (_entities.ContainsKey(_lastEntity));

        // An unknown template throws here, before anything is attached or sent.
        var state = (State)Factory.Current.Create(_templates[id].State);
        var entity = new Entity(_lastEntity, id, state) { Controller = controller };
        // Comes before the sending because SendEntity reads the pose from the scene object that
        // Attach makes. What listeners change in the state meanwhile goes out with it.
        Attach(entity, pose);
        foreach (var guest in _guests)
        {
            SendEntity(guest, entity);
        }

        return entity;
    }

    /// <summary>On the server: takes an entity from every peer, with its scene object.</summary>
    public void Destroy(Entity entity)
    {
        RequireServer();
        foreach (var guest in _guests)
        {
            guest.Feeds.Remove(entity.Number);
            var message = Begin(Message.Detach);
            message.WriteCount((uint)entity.Number);
            Post(guest.Connection, message.Finish());
        }

        Detach(entity);
    }

    /// <summary>On the server: has another peer steer the entity.</summary>
    public void SetController(Entity entity, int peer)
    {
        RequireServer();
        // Comes before the feeds are marked, since what a guest sees depends on the controller.
        // The mark has a bit for each property: with three, (1 << 3) - 1 is 7.
        ChangeController(entity, peer);
        foreach (var guest in _guests)
        {
            var message = Begin(Message.Control);
            message.WriteCount((uint)entity.Number);
            message.WriteCount((uint)peer);
            Post(guest.Connection, message.Finish());

            // Whoever steers it sees other parts of its state.
            guest.Feeds[entity.Number].Mark((UInt128.One << entity.State.Type.Properties.Count) - 1);
        }
    }

    /// <summary>On the server: has all peers leave their scene for this one, without the entities of the last.</summary>
    public void LoadScene(string name)
    {
        RequireServer();
        // Enter detaches the entities without a message for each and leaves the feeds alone, so
        // they are cleared here. A client forgets its entities itself in Approach.
        foreach (var guest in _guests)
        {
            guest.Feeds.Clear();
            SendScene(guest, name);
        }

        Enter(name);
    }

    /// <summary>The entity's scene object is gone, with its scene or by somebody's hand.</summary>
    internal void Lose(Entity entity)
    {
        if (IsServer)
        {
            Destroy(entity);
        }
        else
        {
            Detach(entity);
        }
    }

    private void RequireServer()
    {
        if (!IsServer)
        {
            throw new InvalidOperationException("Only the server of a session can do this.");
        }
    }

    /// <summary>
    /// The scene travels as an index, so both ends must number their scenes alike.
    /// </summary>
    private void SendScene(Guest guest, string name)
    {
        var message = Begin(Message.Scene);
        message.WriteCount((uint)LegacyNetScenes_Internal.GetSceneIndex(name));
        Post(guest.Connection, message.Finish());
    }

    /// <summary>On the server, which has nothing to show meanwhile.</summary>
    private void Enter(string name)
    {
        Leave(name);
        Load(name);
    }

    /// <summary>On a client: loads after some frames, so that something can cover the screen before it stands still.</summary>
    private void Approach(string name)
    {
        // The entities go at once, though the scene is loaded later: called in frame 100, this has
        // Load wait for frame 103. A second call before then replaces the scene that waits.
        Leave(name);
        _nextScene = (name, Application.Current.Clock.FrameCount + FramesToCover);
    }

    /// <summary>
    /// Asking also does the work: the first call at or after the frame set by Approach loads the
    /// scene and returns true. Until then it returns false.
    /// </summary>
    private bool IsInScene()
    {
        if (_nextScene is not { } next)
        {
            return true;
        }

        if (Application.Current.Clock.FrameCount < next.Frame)
        {
            return false;
        }

        // Cleared before Load, so that a call from a listener during the load does not load again.
        _nextScene = null;
        Load(next.Name);
        return true;
    }

    private void Leave(string name)
    {
        _scene = name;
        ForgetEntities();
        Tell(listener => listener.SceneLoadLocalBegin(name));
    }

    private void Load(string name)
    {
        OlderScenes.Load(name, SceneLoadMode.Single);
        Tell(listener => listener.SceneLoadLocalDone(name));
    }

    /// <summary>
    /// Writes the whole state that the guest may see, in the order in which TakeEntity reads it.
    /// The new feed replaces an earlier one for the same number.
    /// </summary>
    private void SendEntity(Guest guest, Entity entity)
    {
        guest.Feeds[entity.Number] = new(entity, guest.Peer);
        var type = entity.State.Type;
        var writer = Begin(Message.Attach);
        writer.WriteCount((uint)entity.Number);
        writer.WriteCount((uint)entity.Template.Value);
        // The controller goes ahead of the properties because Sees depends on it, and both ends
        // must skip the same ones or the rest is misread.
        writer.WriteCount((uint)entity.Controller);
        WritePose(ref writer, entity.SceneObject.Transform.Pose, type.IsBornPacked);
        for (var index = 0; index < type.Properties.Count; index++)
        {
            if (StateFeed.Sees(type.Properties[index], entity, guest.Peer))
            {
                type.Properties[index].Write(ref writer, entity.State.SlotsOf(index));
            }
        }

        Post(guest.Connection, writer.Finish());
    }

    private string? TakeEntity(ref BitReader reader)
    {
        var (number, id) = (reader.ReadCount(Entity.LastNumber), new TemplateId(reader.ReadCount(int.MaxValue)));
        var controller = reader.ReadCount(int.MaxValue);
        // The template decides the type of the state, and with it how all that follows is read, so
        // reading stops without one.
        if (!_templates.TryGetValue(id, out var template))
        {
            return $"there is no template {id.Value}";
        }

        var state = (State)Factory.Current.Create(template.State);
        var entity = new Entity(number, id, state) { Controller = controller };
        var pose = ReadPose(ref reader, state.Type.IsBornPacked);
        for (var index = 0; index < state.Type.Properties.Count; index++)
        {
            if (StateFeed.Sees(state.Type.Properties[index], entity, Peer))
            {
                state.Type.Properties[index].Read(ref reader, state.SlotsOf(index));
            }
        }

        // Checked before Attach, so a bad message leaves no entity behind.
        if (reader.IsSpoiled || !pose.IsFinite)
        {
            return "cut short, or nowhere";
        }

        Attach(entity, pose);
        return null;
    }

    private static void WritePose(ref BitWriter writer, Pose pose, bool isPacked)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            Write(ref writer, pose.Position[axis], isPacked ? SharedTransformProperty.Position : null);
        }

        for (var axis = 0; axis < 4; axis++)
        {
            Write(ref writer, pose.Rotation[axis], isPacked ? PackedRotation : null);
        }

        // Without limits the float's own 32 bits are sent, which loses nothing.
        static void Write(ref BitWriter writer, float value, Limits? limits) =>
            writer.Write(limits?.Pack(value) ?? BitConverter.SingleToUInt32Bits(value), limits?.Bits ?? 32);
    }

    private static Pose ReadPose(ref BitReader reader, bool isPacked)
    {
        var (position, rotation) = (default(Vector3), default(Quaternion));
        for (var axis = 0; axis < 3; axis++)
        {
            position[axis] = Read(ref reader, isPacked ? SharedTransformProperty.Position : null);
        }

        for (var axis = 0; axis < 4; axis++)
        {
            rotation[axis] = Read(ref reader, isPacked ? PackedRotation : null);
        }

        // Packing rounds the four components one by one, so their length may no longer be 1.
        return new Pose(position, Quaternion.Normalize(rotation));

        static float Read(ref BitReader reader, Limits? limits) =>
            limits?.Unpack(reader.Read(limits.Value.Bits)) ?? BitConverter.UInt32BitsToSingle(reader.Read(32));
    }

    private void Attach(Entity entity, Pose pose)
    {
        // Number, list and flag come first, so that code which runs while the instance is made can
        // already find the entity and pass checks of IsAttached.
        _entities[entity.Number] = entity;
        _attached = [.. _attached, entity];
        entity.IsAttached = true;
        _templates[entity.Template]
            .Template.Instantiate(
                pose: pose,
                prepare: instance =>
                {
                    (instance.Get<LegacyNetEntityPointer>() ?? instance.Add<LegacyNetEntityPointer>()).LegacyNetEntity =
                        entity;
                    entity.Bind(instance);
                    // A client has shown nothing of this entity yet, so there is nothing to blend
                    // from; a share of 1 shows the received state at once.
                    if (!IsServer)
                    {
                        entity.ShowNewest(1);
                    }
                }
            );
        Tell(entity, static listener => listener.Attached());
        Tell(listener => listener.EntityAttached(entity));
        // The controller was set when the entity was made, so ChangeController had no change to
        // report. Listeners hear of control after Attached.
        if (entity.HasControl)
        {
            GainControl(entity);
        }
    }

    private void Detach(Entity entity)
    {
        // A second call for the same entity ends here. As the number goes first, that includes a
        // call made from within, such as through Lose while the scene object is destroyed.
        if (!_entities.Remove(entity.Number))
        {
            return;
        }

        _attached = [.. _attached.Where(other => other != entity)];
        // Listeners are told while IsAttached is still true and the scene object still there,
        // though Find no longer knows the number.
        Tell(entity, static listener => listener.Detached());
        Tell(listener => listener.EntityDetached(entity));
        entity.IsAttached = false;
        entity.SceneObject.Destroy();

        // Its components may look at the state until they are gone.
        _departed.Enqueue(entity.State);
    }

    private void ForgetEntities()
    {
        foreach (var entity in _attached)
        {
            Detach(entity);
        }
    }

    private void ChangeController(Entity entity, int peer)
    {
        // Compared before and after the change, so listeners hear nothing unless this peer itself
        // gains or loses control.
        var hadControl = entity.HasControl;
        entity.Controller = peer;
        if (entity.HasControl && !hadControl)
        {
            GainControl(entity);
        }
        else if (hadControl && !entity.HasControl)
        {
            Tell(entity, static listener => listener.ControlLost());
            Tell(listener => listener.ControlOfEntityLost(entity));
        }
    }

    private void GainControl(Entity entity)
    {
        Tell(entity, static listener => listener.ControlGained());
        Tell(listener => listener.ControlOfEntityGained(entity));
    }

    private void ShowStates()
    {
        // The server's own state is the newest there is, so it has nothing to blend towards.
        if (IsServer)
        {
            return;
        }

        foreach (var entity in _attached)
        {
            entity.Blend(Application.Current.Clock.DeltaTime);
        }
    }

    private void SendStates()
    {
        _untilStates -= Application.Current.Clock.DeltaTime;
        // At 0.02 seconds a frame, 0.05 falls to 0.03, 0.01 and -0.01, so states go out in the
        // third frame. The wait then starts anew in full, so one long frame brings one sending,
        // not several.
        if (_untilStates > 0)
        {
            return;
        }

        _untilStates = SecondsBetweenStates;
        foreach (var entity in _attached)
        {
            // Comes before the marking, so that changes found now go out in this round.
            entity.Capture();
            foreach (var guest in _guests)
            {
                var feed = guest.Feeds[entity.Number];
                // The feed of every guest takes over the changes, whether or not it writes them
                // now, because they are cleared after this loop.
                feed.Mark(entity.State.Changes);
                var writer = Begin(Message.State);
                writer.WriteCount((uint)entity.Number);
                if (feed.TryWrite(ref writer))
                {
                    Post(guest.Connection, writer.Finish());
                }
            }

            entity.State.Changes = 0;
        }
    }
}
