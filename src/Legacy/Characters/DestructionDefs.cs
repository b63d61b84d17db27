/*
 * Holds the vocabulary of damage: the kinds that go along with each hit, a test that picks out the
 * lingering ones, and a ray hit from which HitInfoTemplate takes its point and normal.
 * ObjectStatusTemplate looks at the kind to decide whether the shields help.
 */
using Engine.Physics;
using Engine.Scenes;

namespace Legacy.Characters;

public static class DestructionDefs
{
    public enum DamageType
    {
        Melee = 1,
        BuzzSaw = 2,
        BigMelee = 3,
        MeleeSword = 4,
        MeleeHammer = 5,
        Knife = 6,
        ShotSmall = 10,
        ShotMedium = 11,
        ShotBig = 12,
        Fire = 20,
        Electric = 30,
        DissolveElectric = 31,
        PlasmaCool = 40,
        PlasmaHot = 41,
        Explosion = 50,
        HeadExplosion = 51,
        PoisonGas = 60,
        Radiation = 61,
        Bleeding = 62,

        /// <summary>Goes through every shield.</summary>
        ArmorShredding = 63,
        Script = 99,
    }

    /// <summary>
    /// True for 60, 61 and 62; ArmorShredding, though next in line at 63, gives false.
    /// </summary>
    public static bool IsSlowDamage(DamageType inType) =>
        inType is DamageType.PoisonGas or DamageType.Radiation or DamageType.Bleeding;

    /// <summary>What a ray has hit. It may be kept.</summary>
    public sealed class RaycastHit
    {
        public RaycastHit() { }

        public RaycastHit(Engine.Physics.RaycastHit inHit)
            : this(inHit.Point, inHit.Normal, inHit.Distance, inHit.Collider.Transform) => collider = inHit.Collider;

        /// <summary>
        /// The collider is looked up on the transform's scene object, so inTransform must not be
        /// null. The constructor above then replaces it with the collider that the engine reported.
        /// </summary>
        public RaycastHit(Vector3 inPoint, Vector3 inNormal, float inDistance, Transform inTransform)
        {
            (point, normal, distance) = (inPoint, inNormal, inDistance);
            (transform, collider) = (inTransform, inTransform.SceneObject.Get<Collider>());
        }

        public Vector3 point { get; set; }
        public Vector3 normal { get; set; }
        public float distance { get; set; }
        public Collider? collider { get; set; }
        public Transform? transform { get; set; }
    }
}
