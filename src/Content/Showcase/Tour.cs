using Content.Baking;
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Content.Sounds;
using Engine.Animation;
using Engine.Audio;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Showcase;

/// <summary>The bank with its people, and the crew outside.</summary>
[Package("Tour")]
internal static class Tour
{
    public static Entry<BankTour> Scene { get; } = new(Build);

    private static BankTour Build()
    {
        var root = new SceneObject("Tour");
        var places = root.AddChild(Bank.Level.Value.Find("Places")!.Clone());
        Transform Place(string group, string name) => places.Find(group)!.Find(name)!.Transform;

        var camera = Place("Views", "Menu").SceneObject.AddVirtualCamera(fieldOfView: 42);
        camera.Noise = new CameraNoise { AmplitudeGain = 0.25f, Frequency = 0.12f };
        root.AddAmbience(places.Find("Ambience")!);
        var (sounds, crew, people) = (AddSounds(root), root.AddChild("Crew"), root.AddChild("People"));
        Bystander AddFigure(SceneObject parent, Entry<SceneObject> who, Transform place, string occupation)
        {
            var figure = parent.AddChild(who.Value.Clone());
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

        foreach (var (i, heister) in Crew.All.Index())
        {
            AddFigure(crew, heister, Place("Crew", $"{i}"), "MenuPose");
        }

        LightFromBehind(crew);
        (Entry<SceneObject> Who, string Post, string Occupation)[] posts =
        [
            (People.Guard, "Guard", "ArmsFolded"),
            (People.Manager, "Manager", "AdjustCuff"),
            (People.Teller, "Clerk1", "Serve"),
            (People.Clerk, "Clerk2", "Serve"),
            (People.Customers[0], "Customer0", "Talk"),
            (People.Customers[1], "Customer1", "Wait"),
        ];
        foreach (var (who, post, occupation) in posts)
        {
            AddFigure(people, who, Place("Posts", post), occupation);
        }

        foreach (
            var (who, round, occupation) in new[]
            {
                (People.PatrolOfficer, "Guard", "Watch"),
                (People.Customers[2], "Customer", "Wait"),
            }
        )
        {
            var stops = Place("Rounds", round).SceneObject.Children.ToArray().Select(stop => stop.Transform).ToArray();
            var walker = AddFigure(people, who, stops[0], occupation);
            walker._stops = stops;
            walker.SceneObject.Add<FunnelModifier>();
        }

        return root.Add(new BankTour { _level = Bank.Level.Value, _theme = AddTheme(root) });
    }

    /// <summary>Draws the outlines of the crew, and of nothing else: the wet street stays dark.</summary>
    private static void LightFromBehind(SceneObject crew)
    {
        foreach (var part in crew.SelfAndDescendants())
        {
            part.Layer = GameLayers.Player;
        }

        var middle =
            crew.Children.ToArray().Select(figure => figure.Transform.Position).Aggregate(Vector3.Add) / Crew.All.Count;
        foreach (
            var (from, colour, intensity) in new (Vector3, uint, float)[]
            {
                (new(3, 3.7f, 3), 0xFFB860, 48),
                (new(-4, 2.9f, 3), 0x9FC4FF, 55),
            }
        )
        {
            var lamp = crew.AddChild("Lamp");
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
        theme.Loop = theme.PlayOnAwake = true;
        return theme;
    }
}
