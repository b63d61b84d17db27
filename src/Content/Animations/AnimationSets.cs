/*
 * Gathers the animation assets of each firearm design in four tables: two for whoever carries it,
 * two for the firearm's own parts, each in first and third person. Every table is filled through
 * Each from Arsenal.All and keyed by design name, and its entries hold a delegate that builds the
 * asset. OfCharacter, OfFirearm and None pair a first-person entry with a third-person one and
 * hand both to Views.
 */
using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Animations;

/// <summary>The animation sets of bodies and of firearms in each view, and the renderers that play them.</summary>
[Package("Animations")]
internal static class AnimationSets
{
    /// <summary>The most that a stance's turn fraction reaches.</summary>
    private const float FullTurn = 0.15f;

    /// <summary>
    /// Designs with a butt start from this one hold, made at first use; Bodies then varies it by
    /// how the design is braced and by its own motions.
    /// </summary>
    private static readonly Lazy<Hold> LongGun = new(() => new Hold(Rifles.Drover));
    private static readonly Lazy<Hold> Handgun = new(() => new Hold(Pistols.Porter));

    public static Entry<Firearm1PVAsset> None1PV { get; } =
        new(() => new FirstPersonMotions(Pistols.Porter).OutOfSight());

    public static Entry<Firearm3PVAsset> None3PV { get; } =
        new(() =>
        {
            var set = new Hold(null).NewSet();
            (set.MinimalSetup, set.MenuPose) = (true, Acts.All["Wait"]);
            set.PotentialIdles = [Acts.All["Wait"], Acts.All["ArmsFolded"], Acts.All["Watch"], Acts.All["AdjustCuff"]];
            return set;
        });

    /// <summary>By the names of the designs, as all below.</summary>
    public static IReadOnlyDictionary<string, Entry<Firearm1PVAsset>> Arms { get; } =
        Each("1PV", design => new FirstPersonMotions(design).Set());

    /// <summary>
    /// The butt alone decides the hold: a design whose Butt is null is held like a handgun,
    /// whatever else it is.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<Firearm3PVAsset>> Bodies { get; } =
        Each(
            "3PV",
            design =>
                ThirdPersonMotions.AddTo(
                    (design.Butt is null ? Handgun : LongGun).Value.NewSet(new Carrying(design).Braced),
                    design
                )
        );

    /// <summary>The word "Weapon" in a name tells an animator that the set is not a body's.</summary>
    public static IReadOnlyDictionary<string, Entry<Firearm1PVAsset>> OwnParts { get; } =
        Each("Weapon1PV", PartMotions.FirstPerson);

    public static IReadOnlyDictionary<string, Entry<Firearm3PVAsset>> OthersParts { get; } =
        Each("Weapon3PV", PartMotions.ThirdPerson);

    /// <summary>For a character with empty hands.</summary>
    public static ViewSelector<IAnimationAssetContainer> None => Views(None1PV, None3PV);

    /// <summary>
    /// The lookup goes by name, so a design whose name is not in Arsenal.All throws
    /// KeyNotFoundException.
    /// </summary>
    public static ViewSelector<IAnimationAssetContainer> OfCharacter(FirearmDesign design) =>
        Views(Arms[design.Name], Bodies[design.Name]);

    public static ViewSelector<IAnimationAssetContainer> OfFirearm(FirearmDesign design) =>
        Views(OwnParts[design.Name], OthersParts[design.Name]);

    public static CharacterAnimationRenderer AddRenderer(SceneObject owner, ViewContext view) =>
        AddRenderer(
            owner,
            (view == ViewContext.FirstPersonView ? StateLayers.FirstPersonStates : StateLayers.ThirdPersonStates).Value
        );

    /// <summary>
    /// The weight is the reciprocal of FullTurn, about 6.67, so that a turn fraction of 0.15 times
    /// the weight comes to 1, and 0.075 to 0.5.
    /// </summary>
    public static CharacterAnimationRenderer AddRenderer(SceneObject owner, CharacterAnimationConfig states) =>
        owner.Add(
            new CharacterAnimationRenderer { _characterAnimationConfig = states, _additionalTurnWeight = 1 / FullTurn }
        );

    /// <summary>
    /// The second and third places share the third-person set. Both entries are read at once,
    /// whichever view is wanted later.
    /// </summary>
    private static ViewSelector<IAnimationAssetContainer> Views(
        Entry<Firearm1PVAsset> own,
        Entry<Firearm3PVAsset> others
    ) =>
        new(
            IAnimationAssetContainer.Of(own.Value),
            IAnimationAssetContainer.Of(others.Value),
            IAnimationAssetContainer.Of(others.Value)
        );

    /// <summary>
    /// The suffix keeps the entries of one design apart, since all four tables use the same design
    /// names. Two designs of one name would make ToDictionary throw while this class initialises.
    /// </summary>
    private static Dictionary<string, Entry<T>> Each<T>(string suffix, Func<FirearmDesign, T> build)
        where T : DataAsset =>
        Arsenal.All.ToDictionary(
            design => design.Name,
            design => new Entry<T>(() => build(design), design.Name + suffix)
        );
}
