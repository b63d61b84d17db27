/*
 * Builds the scene of the bank with its staff, customers, patrolling guard and the party's crew.
 * Build copies the level's Places, a tree of named markers, and uses its groups for the camera,
 * the ambience, the crew's line, the fixed posts and the walking rounds. People are clones set on
 * these markers and given a Bystander, while the crew is filled in by presenters from the Member
 * template. The finished root carries a BankTour that holds the level and the theme.
 */
using Content.Baking;
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Content.Sounds;
using Content.Ui;
using Engine.Animation;
using Engine.Audio;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Showcase;

/// <summary>The bank with its people, and the crew outside.</summary>
[Package("Tour")]
internal static class Tour
{
    public static Entry<BankTour> Scene { get; } = new(Build);

    private static Entry<PartyMemberPresenter> Member { get; } =
        new(() =>
        {
            // The lamps in LightFromBehind shine on the Player layer alone, so a member on another
            // layer would lose his outline.
            var member = new SceneObject("Member") { Layer = GameLayers.Player };
            member.Add(new PartyMember3DPresenter { _loadout3DPresenter = member.Dressed() });
            return member.Add<PartyMemberPresenter>();
        });

    private static BankTour Build()
    {
        var root = new SceneObject("Tour");
        // A clone, because the camera is attached to one of these markers and the level itself is
        // passed on to BankTour below. Group and marker names must match those in the level, as a
        // missing one fails as soon as it is used.
        var places = root.AddChild(Bank.Level.Value.Find("Places")!.Clone());
        Transform Place(string group, string name) => places.Find(group)!.Find(name)!.Transform;

        var camera = Place("Views", "Menu").SceneObject.AddVirtualCamera(fieldOfView: 42);
        camera.Noise = new CameraNoise { AmplitudeGain = 0.25f, Frequency = 0.12f };
        camera.SceneObject.Add<LeastWidth>();
        root.AddAmbience(places.Find("Ambience")!);
        // Both must exist before the first call of AddFigure, which uses them from here.
        var (sounds, people) = (AddSounds(root), root.AddChild("People"));
        Bystander AddFigure(Entry<SceneObject> who, Transform place, string occupation)
        {
            // The entry's value is the shared figure, so each person in the scene has to be a copy
            // with its own pose and animator.
            var figure = people.AddChild(who.Value.Clone());
            figure.Transform.Pose = place.Pose;
            var animator = figure.Require<Animator>();
            return figure.Add(
                new Bystander
                {
                    _animator = animator,
                    _occupation = occupation,
                    _sounds = sounds,
                }
            );
        }

        AddCrew(root, [.. places.Find("Crew")!.Children.ToArray().Select(place => place.Transform)]);
        (Entry<SceneObject> Who, string Post, string Occupation)[] posts =
        [
            (People.Guard, "Guard", "ArmsFolded"),
            (People.Manager, "Manager", "AdjustCuff"),
            (People.Teller, "Clerk1", "Serve"),
            (People.Clerk, "Clerk2", "Serve"),
            (People.Customers[0], "Customer0", "Talk"),
            (People.Customers[1], "Customer1", "Wait"),
        ];
        // These people stay where they are put: their _stops is left unset, unlike that of the
        // walkers below.
        foreach (var (who, post, occupation) in posts)
        {
            AddFigure(who, Place("Posts", post), occupation);
        }

        foreach (
            var (who, round, occupation) in new[]
            {
                (People.PatrolOfficer, "Guard", "Watch"),
                (People.Customers[2], "Customer", "Wait"),
            }
        )
        {
            // The children of a round are its stops, in the order they have in the level. The
            // first is also where the walker starts, so a round needs at least one.
            var stops = Place("Rounds", round).SceneObject.Children.ToArray().Select(stop => stop.Transform).ToArray();
            var walker = AddFigure(who, stops[0], occupation);
            walker._stops = stops;
            walker.SceneObject.Add<FunnelModifier>();
        }

        return root.Add(new BankTour { _level = Bank.Level.Value, _theme = AddTheme(root) });
    }

    /// <summary>Whoever is in the party stands there, in the gear that he has chosen.</summary>
    private static void AddCrew(SceneObject root, Transform[] places)
    {
        // Positions are read from the same markers that LineUp gets, so the lamps follow if the
        // line is moved in the level.
        LightFromBehind(root.AddChild("Lamps"), places.Select(place => place.Position));
        var crew = root.AddChild("Crew");
        crew.Add(new LineUp { _places = places });
        crew.Add(
            new PartyMembersCollectionPresenter
            {
                _subPresenterTemplate = Member.Value,
                _subPresenterParent = crew.Transform,
            }
        );
        crew.Add<PartyMembersBinder>();
    }

    /// <summary>Draws the outlines of the crew, and of nothing else: the wet street stays dark.</summary>
    private static void LightFromBehind(SceneObject lamps, IEnumerable<Vector3> crew)
    {
        // The average of the places: (0, 0, 0), (2, 0, 0) and (4, 0, 0) give (2, 0, 0). At least
        // one place is needed, as Aggregate throws on an empty sequence.
        var middle = crew.Aggregate(Vector3.Add) / crew.Count();
        foreach (
            var (from, colour, intensity) in new (Vector3, uint, float)[]
            {
                (new(3, 3.7f, 3), 0xFFB860, 48),
                (new(-4, 2.9f, 3), 0x9FC4FF, 55),
            }
        )
        {
            var lamp = lamps.AddChild("Lamp");
            // Each offset is from the middle of the line, and the lamp is aimed at a point 1 above
            // that middle. From (3, 3.7, 3) the direction is (-3, -2.7, -3). Moving a lamp
            // therefore needs no new angle.
            lamp.Transform.Pose = new Pose(middle + from, Quaternion.LookRotation(Vector3.UnitY - from));
            lamp.Add(
                new Light
                {
                    Kind = LightKind.Spot,
                    Color = Color.Hex(colour),
                    Intensity = intensity,
                    Range = 12,
                    SpotAngle = 80,
                    CullingMask = LayerMask.Of(GameLayers.Player),
                }
            );
        }
    }

    /// <summary>
    /// Sounds are keyed by the material itself, so two surfaces that shared one material would make
    /// ToDictionary throw. Concrete's sound is given separately, for materials that are not in the
    /// table.
    /// </summary>
    private static TourSounds AddSounds(SceneObject root) =>
        root.Add(
            new TourSounds
            {
                _manager = root.Add<SoundManager>(),
                _surfaces = SurfaceSounds.Of.ToDictionary(
                    each => Levels.Surfaces.Materials[each.Key].Value,
                    each => each.Value.Value
                ),
                _otherSurfaces = SurfaceSounds.Of[Levels.Surface.Concrete].Value,
            }
        );

    private static AudioSource AddTheme(SceneObject root)
    {
        var theme = root.AddEmitter(Emitters.Music);
        (theme.Clip, theme.Volume) = (MenuMusic.Bank.Clip("ThemeLoop"), 0);
        // It plays and loops from the start, though at volume 0, so whoever holds the source can
        // bring it in by volume alone.
        theme.Loop = theme.PlayOnAwake = true;
        return theme;
    }
}
