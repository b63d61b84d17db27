using Content.Baking;
using Content.Characters;
using Content.Firearms;
using Content.Levels;
using Content.Looks;
using Content.Sounds;
using Engine.Animation;
using Engine.Navigation;
using Engine.Physics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Content.Showcase;

/// <summary>The bank with its people, the crew outside, and a visitor who waits to be woken.</summary>
[Package("Tour")]
internal static partial class Tour
{
    public static Entry<BankTour> Scene { get; } = new(Build);

    private static BankTour Build()
    {
        var root = new SceneObject("Tour");
        var tour = root.Add(new BankTour { _level = Bank.Level.Value, _crew = root.AddChild("Crew") });
        var places = root.AddChild(Bank.Level.Value.Find("Places")!.Clone());
        Transform Place(string group, string name) => places.Find(group)!.Find(name)!.Transform;

        tour._menuCamera = Place("Views", "Menu").SceneObject.AddVirtualCamera(fieldOfView: 50);
        tour._menuCamera.Noise = new CameraNoise { AmplitudeGain = 0.25f, Frequency = 0.12f };
        tour._visitor = AddVisitor(root, places.Find("PlayerStart")!.Transform);
        var sounds = AddSounds(root);
        MakeHeard(tour._visitor, sounds);
        AddMusic(root, tour._visitor);
        root.AddAmbience(places.Find("Ambience")!);
        root.AddShotMarks(tour._visitor, sounds);
        foreach (var (i, heister) in Crew.All.Index())
        {
            AddFigure(tour._crew, heister, Place("Crew", $"{i}"), "MenuPose");
        }

        var people = root.AddChild("People");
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
            AddFigure(people, who, Place("Posts", post), occupation)._visitor = tour._visitor;
        }

        foreach (
            var (who, round, occupation) in new[]
            {
                (People.Police, "Guard", "Watch"),
                (People.Customers[2], "Customer", "Wait"),
            }
        )
        {
            var walker = AddFigure(people, who, Place("Rounds", round).SceneObject.Children[0].Transform, occupation);
            walker._stops = [.. Place("Rounds", round).SceneObject.Children.ToArray().Select(stop => stop.Transform)];
            walker._visitor = tour._visitor;
            walker.SceneObject.Add<FunnelModifier>();
        }

        foreach (var bystander in root.SelfAndDescendants().Select(each => each.Get<Bystander>()).OfType<Bystander>())
        {
            bystander._sounds = sounds;
        }

        return tour;
    }

    private static Bystander AddFigure(SceneObject parent, Entry<SceneObject> who, Transform place, string occupation)
    {
        var figure = parent.AddChild(who.Value.Clone());
        figure.Transform.Pose = place.Pose;
        var body = figure.AddChild("Body");
        body.Layer = GameLayers.AICollider;
        body.Add(
            new CapsuleCollider
            {
                Center = new Vector3(0, 0.9f, 0),
                Radius = 0.3f,
                Height = 1.8f,
            }
        );
        var voice =
            who == People.Guard || who == People.Police ? VoiceSounds.Officer
            : who == People.Teller || who == People.Customers[0] || who == People.Customers[2] ? VoiceSounds.Woman
            : VoiceSounds.Man;
        return figure.Add(
            new Bystander
            {
                _animator = figure.Require<Animator>(),
                _occupation = occupation,
                _voice = voice.Value,
            }
        );
    }

    private static Visitor AddVisitor(SceneObject root, Transform start)
    {
        var body = root.AddChild("Visitor");
        body.IsActive = false;
        body.Add(new GroundProcessor { KinematicSpeed = Visitor.SprintSpeed });
        body.Add(new AirProcessor { KinematicSpeed = Visitor.SprintSpeed });
        var controller = body.Add(
            new CharacterController
            {
                InitialColliderLayer = GameLayers.DynamicCollider,
                InitialCollisionMask = LayerMaskCache.PlayerCollisionLayerMask,
                GravityScale = 1.4f,
            }
        );
        body.Add<CharacterDriver>();

        var eye = body.AddChild("Eye");
        var firearms = Arsenal
            .Held.Values.Select(held => eye.AddChild(held.Value.SceneObject.Clone()).Require<HeldFirearm>())
            .ToArray();
        Array.ForEach(firearms[1..], spare => spare.SceneObject.IsActive = false);
        return body.Add(
            new Visitor
            {
                _controller = controller,
                _eye = eye.AddVirtualCamera(fieldOfView: 65),
                _firearms = firearms,
                _start = start,
            }
        );
    }
}
