/*
 * Holds the lists of what belongs to a room and switches them on and off. What a room has to
 * itself is switched directly, while shared things go through wrappers from SharedObjectManager
 * that count references. Link has to run before Count, which walks the linked wrappers alone, and
 * Unlink lets them go again. The concrete holders at the end settle just the type of component and
 * whether it or its scene object is switched.
 */
using Engine.Animation;
using Engine.Audio;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Rooms;

public partial class Sector
{
    /// <summary>The way to a neighbour; without a portal the two are always seen together.</summary>
    public sealed class SConnectionInfo
    {
        [Serialized]
        internal Portal? m_Portal;

        [Serialized]
        internal Sector m_Sector = null!;

        public SConnectionInfo() { }

        public SConnectionInfo(Sector inSectorOther, Portal? inPortal) =>
            (m_Sector, m_Portal) = (inSectorOther, inPortal);
    }

    public sealed class MeshRendererHolder
    {
        [Serialized]
        internal List<Renderer> m_MeshRenderers = [];

        /// <summary>Other rooms list them, too.</summary>
        [Serialized]
        internal List<Renderer> m_SharedMeshRenderers = [];

        /// <summary>Seen only from inside the rooms that list them.</summary>
        [Serialized]
        internal List<Renderer> m_ExclusiveMeshRenderers = [];

        internal readonly List<SharedRenderer> m_LinkedSharedMeshRenderers = [];
        internal readonly List<SharedRenderer> m_LinkedExclusiveMeshRenderers = [];
    }

    /// <summary>Things of one kind at one level of detail.</summary>
    public abstract class ObjectHolder
    {
        internal abstract void SwitchOwn(bool isOn);

        /// <summary>Finds the wrappers of what other rooms list, too, and switches off what none of them shows.</summary>
        internal abstract void Link();

        internal abstract void Unlink();

        /// <summary>Takes a reference to all that is shared, or gives it back.</summary>
        internal abstract void Count(bool isOn);

        /// <summary>
        /// Setting own things twice does no harm, but each call with true adds a reference to every
        /// living shared thing. Calls with true and false must therefore alternate, or a thing
        /// stays on after the room is left.
        /// </summary>
        internal void Switch(bool isOn)
        {
            SwitchOwn(isOn);
            Count(isOn);
        }
    }

    /// <summary>
    /// T is the wrapper and Y the component in it; create is handed to the manager for making a
    /// wrapper.
    /// </summary>
    public abstract class ObjectHolder<T, Y>(Func<Y, T> create) : ObjectHolder
        where T : SharedObject<Y>
        where Y : Component
    {
        [Serialized]
        internal List<Y> m_Objects = [];

        [Serialized]
        internal List<Y> m_SharedObjects = [];

        private readonly List<T> m_LinkedObjects = [];

        /// <summary>
        /// Settles what on and off mean for one component, both for own things and for the first
        /// state of shared ones in Link.
        /// </summary>
        private protected abstract void Switch(Y component, bool isOn);

        internal override void SwitchOwn(bool isOn)
        {
            foreach (var component in m_Objects)
            {
                // Destroyed components stay in the list and are passed over.
                if (component.IsAlive())
                {
                    Switch(component, isOn);
                }
            }
        }

        internal override void Link()
        {
            foreach (var component in m_SharedObjects.Where(component => component.IsAlive()))
            {
                var shared = SharedObjectManager<T, Y>.GetObjectFor(component, create);
                // Owners counts the holders that have linked the wrapper, not those that show it.
                // A second Link without Unlink would enter each wrapper twice, and Count would
                // then count double.
                shared.Owners++;
                m_LinkedObjects.Add(shared);
                // Brings the component into line with its wrapper, so a thing that another room
                // already shows stays on.
                Switch(component, shared.IsOn);
            }
        }

        internal override void Unlink()
        {
            foreach (var shared in m_LinkedObjects)
            {
                // With two holders linked, the first Unlink lowers Owners from 2 to 1 and keeps
                // the wrapper for the other; the second reaches 0 and removes it.
                if (--shared.Owners == 0)
                {
                    SharedObjectManager<T, Y>.RemoveObject(shared);
                }
            }

            // Emptied so that a second Unlink lowers nothing and Count finds nothing until the
            // next Link.
            m_LinkedObjects.Clear();
        }

        internal override void Count(bool isOn)
        {
            foreach (var shared in m_LinkedObjects)
            {
                // Wrappers outlast their components here, so a destroyed one is skipped whether
                // references are taken or given back.
                if (!shared.GetObject.IsAlive())
                {
                    continue;
                }

                if (isOn)
                {
                    shared.AddRefCount();
                }
                else
                {
                    shared.RemRefCount();
                }
            }
        }
    }

    /// <summary>Switches the components themselves.</summary>
    public abstract class BehaviorHolder<Y>() : ObjectHolder<SharedBehavior<Y>, Y>(component => new(component))
        where Y : Component
    {
        /// <summary>
        /// Leaves the scene object active, so its other components keep their own state.
        /// </summary>
        private protected override void Switch(Y component, bool isOn) => component.Enabled = isOn;
    }

    /// <summary>Switches the objects on which the components are.</summary>
    public abstract class WholeObjectHolder<Y>() : ObjectHolder<SharedComponent<Y>, Y>(component => new(component))
        where Y : Component
    {
        private protected override void Switch(Y component, bool isOn) => component.SceneObject.IsActive = isOn;
    }

    public sealed class LightHolder : WholeObjectHolder<Light>;

    public sealed class AudioSourceHolder : BehaviorHolder<AudioSource>;

    public sealed class AnimationHolder : BehaviorHolder<Animator>;

    /// <summary>
    /// Takes components of any type, as ComponentHolder does, but switches the component where that
    /// one switches the whole object.
    /// </summary>
    public sealed class ScriptHolder : BehaviorHolder<Component>;

    public sealed class ComponentHolder : WholeObjectHolder<Component>;
}
