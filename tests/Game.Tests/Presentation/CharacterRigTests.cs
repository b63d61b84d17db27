/*
 * Puts characters into a running game and measures what can be seen of them: sights, lent
 * renderers, falling bodies, feet on slopes and stairs, and loaded looks. A typical test calls
 * Open for a floor and a fitting room, enters characters, and lets Dressed wait until the firearm
 * renderer has arrived. It then writes to the Puppet's Input, which stays in force until it is
 * written again, and passes game time before it measures bones or counts components. Made and
 * Shown search the whole application, so their results cover every character in the room.
 */
using Content.Characters;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Presentation;

public sealed class CharacterRigTests : IDisposable
{
    private readonly TestApplication _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("Drover")]
    [InlineData("Stoker")]
    [InlineData("Porter")]
    [InlineData("Verger")]
    [InlineData("Porter", "LanternDotStats")]
    [InlineData("Drayman", "PrismSightStats")]
    public void Aimed_sights_lie_on_the_ray_of_the_shot(string firearm, string? sight = null)
    {
        var room = Open();
        var own = Dressed(room.Enter("Tavrin", firearm, yaw: 40, isOwn: true, attachment: sight));
        // Crouching, aiming and a turned view at once move the eye away from its default place and
        // direction, so a sight that is only right when standing straight fails.
        ref var input = ref own.SceneObject.Require<Puppet>().Input;
        (input.DesiresAimDownSights, input.DesiresCrouching, input.AimDelta) = (true, true, new PitchYaw(-0.3f, 0.5f));
        // The stance and the raised firearm need time to settle; measuring earlier would catch
        // them in between.
        _game.Pass(1.5f);

        own._characterStance.GetCameraRay(PitchYaw.Default, Vector3.UnitZ, out var origin, out var direction);
        var (eye, model) = (room.Scope.Resolve<CameraManager>().MainCamera.Transform, own.CurrentFirearmRenderer!);
        Vector3.Distance(eye.Position, origin).ShouldBeLessThan(0.001f);
        Vector3.Distance(eye.Forward, direction).ShouldBeLessThan(0.001f);
        Vector3.Distance(model.Transform.Forward, direction).ShouldBeLessThan(0.002f);
        // In the eye's own space X and Y are the distance from the line of sight, so only they
        // must vanish. Z is merely how far ahead the sight lies.
        var line = eye.InverseTransformPoint(model.AimDownSightsAlignmentTransform!.Position);
        new Vector2(line.X, line.Y).Length().ShouldBeLessThan(0.0005f);
        var rail = eye.InverseTransformPoint(model._sightTransform!.Position);
        rail.Z.ShouldBeInRange(0.14f, 0.5f);
    }

    [Fact]
    public void Swapping_and_spectating_hand_every_part_back_once()
    {
        var room = Open();
        var own = Dressed(room.Enter("Tavrin", "Drover", isOwn: true));
        var mate = Dressed(room.Enter("Tavrin", "Drover", new(3, 0, 0)));
        // Even rounds watch the mate and odd ones the own character, while the own character swaps
        // firearms in each round. Its firearm therefore alternates: "Clerk" after round 0,
        // "Drover" after round 1, and so on.
        for (var round = 0; round < 6; round++)
        {
            var (watched, other) = round % 2 == 0 ? (mate, own) : (own, mate);
            watched._spectatable.Spectate();
            Swap(own);

            own.CurrentFirearmRenderer!.Name.ShouldStartWith(round % 2 == 0 ? "Clerk" : "Drover");
            watched.CurrentCharacterRenderer!.Camera!.Enabled.ShouldBeTrue();
            watched.CurrentFirearmRenderer!.SceneObject.Layer.ShouldBe(GameLayers.StackedCamera);
            other.CurrentCharacterRenderer!.SceneObject.GetAllInChildren<MaskObject>().Count.ShouldBe(1);
            // The active renderers must be exactly the two in use, so one left active after a
            // change of view or firearm fails here.
            Shown<CharacterRenderer>()
                .ShouldBe([own.CurrentCharacterRenderer!, mate.CurrentCharacterRenderer!], ignoreOrder: true);
            Shown<FirearmRenderer>()
                .ShouldBe([own.CurrentFirearmRenderer!, mate.CurrentFirearmRenderer!], ignoreOrder: true);
        }

        // Made also counts inactive renderers. Six rounds that built new ones instead of reusing
        // those handed back would exceed four.
        Made<CharacterRenderer>().Count.ShouldBeLessThanOrEqualTo(4);
    }

    [Theory]
    [InlineData("Benvar")]
    [InlineData("RiotOfficer")]
    public void The_dead_fall_limp_once_they_are_seen_and_stand_again_when_they_come_back(string character)
    {
        var victim = Dressed(Open().Enter(character, "Tinker", new(0, 0, 4)));
        FittingRoom.Kill(victim, Vector3.One);
        _game.Pass(1.5f);
        // Nobody has seen the body yet, so 1.5 seconds after death it still has no active ragdoll.
        victim.CurrentCharacterRenderer!.RagdollIsActive.ShouldBeFalse();

        // Marking the body as seen in the current frame is what lets the ragdoll start in the time
        // that follows.
        victim.CurrentCharacterRenderer._bodyRenderers[0].MarkSeen(new Camera(), _game.Application.Clock.FrameCount);
        _game.Pass(3);
        victim.CurrentCharacterRenderer.Ragdoll!.IsLimp.ShouldBeTrue();
        HeadHeight().ShouldBeInRange(0, 0.45f);

        FittingRoom.Revive(victim);
        _game.Pass(0.5f);
        victim.CurrentCharacterRenderer.Ragdoll!.IsLimp.ShouldBeFalse();
        HeadHeight().ShouldBeGreaterThan(1.3f);

        // The pose is relative to the character, whose root stands on the floor at height 0, so Y
        // can be read as the height of the head.
        float HeadHeight() => victim.CurrentCharacterRenderer!.AnimPlayer.PoseOf(Bone.Head).Position.Y;
    }

    [Fact]
    public void Officers_of_one_kind_have_faces_of_their_own_and_keep_them_in_death()
    {
        var room = Open();
        var squad = Enumerable
            .Range(0, 3)
            .Select(place => Dressed(room.Enter("PatrolOfficer", "Porter", new(place, 0, 6))))
            .ToList();
        var faces = squad.ConvertAll(FaceOf);
        faces.ShouldBeUnique();

        squad.ForEach(officer => FittingRoom.Kill(officer, Vector3.UnitY));
        _game.Pass(1);
        // ConvertAll keeps the order, so this compares officer by officer and would notice two
        // faces changing places.
        squad.ConvertAll(FaceOf).ShouldBe(faces);

        static Mesh? FaceOf(CharacterRenderRoot officer) =>
            officer.CurrentCharacterRenderer!._bodyRenderers[0].SharedMesh;
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(100, true)]
    [InlineData(180, false)]
    [InlineData(250, true)]
    public void An_officer_shot_in_the_head_falls_from_his_pose_away_from_the_shooter_and_loses_his_helmet(
        float yaw,
        bool crouches
    )
    {
        var victim = Dressed(Open().Enter("RiotOfficer", "Drover", new(0, 0, 8), yaw));
        victim.SceneObject.Require<Puppet>().Input.DesiresCrouching = crouches;
        // This frame number lies ahead of any frame the test reaches, so the body counts as seen
        // throughout and the fall need not wait for a camera.
        victim.CurrentCharacterRenderer!._bodyRenderers[0].MarkSeen(new Camera(), int.MaxValue);
        _game.Pass(1);
        var head = PlaceOf(Bone.Head);

        FittingRoom.Kill(victim, Vector3.UnitY);
        // Stops at the first step with an active ragdoll, so that the head can be compared with
        // its place just before death. A ragdoll that started from some default pose would make it
        // jump.
        _game.StepUntil(() => victim.CurrentCharacterRenderer!.RagdollIsActive, seconds: 1);

        Vector3.Distance(PlaceOf(Bone.Head), head).ShouldBeLessThan(0.1f);
        _game.Pass(1);
        // The shot comes from z 0 and the victim stands at z 8, so falling away means a larger z
        // whichever way he faces.
        PlaceOf(Bone.Hips).Z.ShouldBeInRange(8.5f, 10);
        PlaceOf(Bone.Head).Y.ShouldBeInRange(0, 0.35f);
        Vector3
            .Distance(PlaceOf(Bone.Of(Bone.Left, Limb.Shin)), PlaceOf(Bone.Of(Bone.Right, Limb.Shin)))
            .ShouldBeLessThan(0.6f);
        victim.CurrentCharacterRenderer._helmetRenderers.ShouldHaveSingleItem().Enabled.ShouldBeFalse();
        Shown<LocalSpawnableObject>().ShouldHaveSingleItem().Transform.Position.Z.ShouldBeGreaterThan(9);
        // The helmet that flew off is only lent for a while, and by now it must have been put away
        // again.
        _game.Pass(4.2f);
        Shown<LocalSpawnableObject>().ShouldBeEmpty();

        // Turns a bone's place from the character's space into the world's, which the distances
        // and heights above are given in.
        Vector3 PlaceOf(int bone) =>
            victim.Transform.TransformPoint(victim.CurrentCharacterRenderer!.AnimPlayer.PoseOf(bone).Position);
    }

    [Fact]
    public void Whoever_is_shot_in_mid_run_falls_on_the_way_he_ran()
    {
        // A yaw of 90 degrees turns forward to +X, the axis on which the fall is measured below.
        var runner = Dressed(Open().Enter("PatrolOfficer", "Porter", new(0, 0, 6), yaw: 90));
        runner.SceneObject.Require<Puppet>().Input.DesiredMovementFraction = Vector2.UnitY;
        runner.CurrentCharacterRenderer!._bodyRenderers[0].MarkSeen(new Camera(), int.MaxValue);
        _game.Pass(1);
        var place = runner.Transform.Position;

        // The shot comes from straight above the runner, so it gives no sideways push and any way
        // made along X is left over from his run.
        FittingRoom.Kill(runner, place + Vector3.UnitY);
        _game.Pass(1.5f);

        var hips = runner.CurrentCharacterRenderer!.AnimPlayer.PoseOf(Bone.Hips).Position;
        (runner.Transform.TransformPoint(hips) - place).X.ShouldBeGreaterThan(0.6f);
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(70, 0, false)]
    [InlineData(180, 0, true)]
    [InlineData(180, 0.35f, false)]
    [InlineData(0, 0.35f, false)]
    public void Soles_lie_on_a_slope(float yaw, float pace, bool crouches)
    {
        const float Degrees = 23;
        var room = Open();
        Blockout.Ramp(default, Degrees, length: 40);
        // Holds the two factors with which HeightAt measures the distance from the ramp, about
        // -0.39 in Y and 0.92 in Z for 23 degrees. They are applied crosswise there: the place's Y
        // times Z, plus its Z times Y.
        var rise = new Vector3(
            0,
            -MathF.Sin(float.DegreesToRadians(Degrees)),
            MathF.Cos(float.DegreesToRadians(Degrees))
        );
        // At z 16 the ramp is 16 * tan 23°, about 6.8, high, so the walker starts a little above
        // it and drops onto it.
        var walker = room.Enter("Tavrin", "Drover", new(0, 8, 16), yaw);
        var puppet = walker.SceneObject.Require<Puppet>();
        Dressed(walker).CurrentCharacterRenderer!._bodyRenderers[0].MarkSeen(new Camera(), int.MaxValue);
        (puppet.Input.DesiredMovementFraction, puppet.Input.DesiresCrouching) = (new(0, pace), crouches);
        _game.Pass(3);

        var body = walker.CurrentCharacterRenderer!.AnimPlayer;
        for (var frame = 0; frame < 60; frame++)
        {
            _game.Step();
            float[] soles = [HeightOf(Bone.Right), HeightOf(Bone.Left)];
            // The lower foot has to touch the slope in each of the 60 frames. The higher one is
            // checked only when standing, since in a walk it is rightly lifted; the 0 put in its
            // place then always passes.
            soles.Min().ShouldBeInRange(-0.02f, pace > 0 ? 0.03f : 0.02f);
            (pace > 0 ? 0 : soles.Max()).ShouldBeLessThan(0.025f);
        }

        // Posing the body must not allocate, because it happens for every character shown.
        Allocations.Of(body.Evaluate).ShouldBe(0);

        // Takes the lower of heel and toes, each moved from its bone down to the sole, so a foot
        // that rests on one end only still counts as touching.
        float HeightOf(int side) =>
            Math.Min(
                HeightAt(Bone.Of(side, Limb.Foot), new(0, -Anatomy.Ankle.Y, -0.05f)),
                HeightAt(Bone.Of(side, Limb.Toes), new(0, -Anatomy.Toes.Y, 0))
            );

        float HeightAt(int bone, Vector3 sole)
        {
            // The result is the distance at right angles to the slope: 0 on the ramp, negative
            // inside it. For z 16 and y 6.79 it gives 6.79 * 0.92 - 16 * 0.39, about 0.
            var place = walker.Transform.TransformPoint(body.PoseOf(bone).TransformPoint(sole));
            return place.Y * rise.Z + place.Z * rise.Y;
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    public void Whoever_stands_on_stairs_has_each_foot_on_one(float yaw)
    {
        const int Count = 40;
        var room = Open();
        var slope = Blockout.Ramp(default, degrees: 34, length: 12);
        slope.SceneObject.Add(new FlightOfStairs { _slope = slope, _count = Count });
        // The ramp's length runs along the slope, so its height is 12 * sin 34°, about 6.71, and
        // each of the 40 stairs is about 0.168 high.
        var stair = 12 * MathF.Sin(float.DegreesToRadians(34)) / Count;
        // One stair is 12 * cos 34° / 40, about 0.25, deep, so these places run across a whole
        // tread, including spots where a foot would hang over an edge.
        for (var place = 4f; place < 4.25f; place += 0.05f)
        {
            var guest = Dressed(room.Enter("Tavrin", "Drover", new(0, 3.2f, place), yaw));
            var rig = guest.CurrentCharacterRenderer!;
            rig._bodyRenderers[0].MarkSeen(new Camera(), int.MaxValue);
            _game.Pass(1);
            foreach (var side in Bone.Sides)
            {
                var toes = rig.AnimPlayer.PoseOf(Bone.Of(side, Limb.Toes)).Position;
                // Measures to the nearest whole stair: a sole at 2.70 is 16.09 stairs up, and 16
                // stairs are 2.684, which leaves 0.016. A foot on the bare slope between two
                // stairs would be off by more.
                var height = guest.Transform.TransformPoint(toes).Y - Anatomy.Toes.Y;
                (height - MathF.Round(height / stair) * stair).ShouldBeInRange(-0.01f, 0.05f);
            }
        }
    }

    [Fact]
    public void A_silencer_sits_on_the_muzzle_and_goes_back_with_its_firearm()
    {
        var own = Dressed(Open().Enter("Tavrin", "Drover", isOwn: true, attachment: "HushTubeStats"));
        Shown<AttachmentRenderer>()
            .ShouldHaveSingleItem()
            .SceneObject.Parent.ShouldBe(own.CurrentFirearmRenderer!._muzzleTransform!.SceneObject);

        Swap(own);
        Shown<AttachmentRenderer>().ShouldBeEmpty();
        Swap(own);
        // Shown equals Made only if the one silencer ever built is in use again; a second one
        // would show up in Made.
        Shown<AttachmentRenderer>().ShouldBe(Made<AttachmentRenderer>());
    }

    [Fact]
    public void Others_see_a_sight_in_place_of_the_firearms_own()
    {
        var mate = Dressed(Open().Enter("Benvar", "Tinker", attachment: "LanternDotStats")).CurrentFirearmRenderer!;

        // Somebody else's firearm stays off the layer that the watched character's firearm is
        // drawn on.
        mate.SceneObject.Layer.ShouldNotBe(GameLayers.StackedCamera);
        Shown<AttachmentRenderer>().ShouldHaveSingleItem().SceneObject.IsWithin(mate.SceneObject).ShouldBeTrue();
        // The attached sight replaces the iron sight alone; the other parts, such as the magazine,
        // stay visible.
        mate._ironSightObject!.IsActive.ShouldBeFalse();
        mate._magazineObject!.IsActive.ShouldBeTrue();
    }

    [Fact]
    public void Every_item_that_a_loadout_can_name_has_looks()
    {
        var scope = Open().Scope;
        Load<CharacterAssets, CharacterRenderAssets>(item => item.RenderAssets);
        Load<FirearmAssets, FirearmRenderAssets>(item => item.RenderAssets);
        Load<BodyArmourAssets, BodyArmourRenderAssets>(item => item.RenderAssets);
        Load<MaskAssets, MaskRenderAssets>(item => item.RenderAssets);
        Load<SuitAssets, SuitRenderAssets>(item => item.RenderAssets);
        Load<GloveAssets, GloveRenderAssets>(item => item.RenderAssets);
        Load<BagAssets, BagRenderAssets>(item => item.RenderAssets);

        // Loads the looks of all items of one kind together. A look that is missing or of the
        // wrong type fails the awaited task, and the final check keeps an empty catalogue from
        // passing unnoticed.
        void Load<TItem, TLooks>(Func<TItem, Engine.Content.AssetReference> looksOf)
            where TItem : NamedAsset
            where TLooks : NamedAsset =>
            _game
                .Await(
                    Task.WhenAll(
                        scope
                            .Resolve<AssetCache<TItem>>()
                            .AllAssets.Select(item => scope.Resolve<AssetCache>().LoadAssetAsync<TLooks>(looksOf(item)))
                    )
                )
                .ShouldNotBeEmpty();
    }

    [Fact]
    public void Bleeding_out_drains_the_picture_and_the_levels_own_look_returns()
    {
        var room = Open();
        Dressed(room.Enter("Tavrin", "Drover", isOwn: true));
        var cameras = room.Scope.Resolve<CameraManager>();
        var effect = room.Scope.Resolve<PostProcessingManager>()._bleedOutPostProcessing!;
        // Drains repeatedly without a step in between, so the effect builds up until saturation
        // reaches 0. The single step afterwards, with no further drain, must bring back the
        // level's own values.
        for (var frame = 0; frame < 40; frame++)
        {
            effect.Drain(0.3f);
        }

        cameras.CameraPostProcess.saturation.ShouldBe(0);
        _game.Step();
        cameras.CameraPostProcess.saturation.ShouldBe(cameras.DefaultPostProcessConfig.saturation);
        cameras.CameraPostProcess.vignetteSoftness.ShouldBe(cameras.DefaultPostProcessConfig.vignetteSoftness);
    }

    [Fact]
    public void A_dedicated_server_loads_and_shows_no_looks()
    {
        // Dressed cannot be used here: it waits for a firearm renderer, and a server never makes
        // one.
        var hero = Open(GameMode.Server).Enter("Tavrin", "Drover");
        _game.Pass(1);

        hero._loadout.EquippedFirearmIndex.ShouldBe((sbyte)0);
        hero.GetModel().FirearmRenderModels[0].FirearmIcon.Value.ShouldBeNull();
        Made<CharacterRenderer>().ShouldBeEmpty();
    }

    [Fact]
    public void Only_the_newest_load_counts_and_one_that_fails_is_tried_again()
    {
        var request = new LoadRequest<int, int>();
        var (slow, attempts) = (new TaskCompletionSource<int>(), 0);
        request.Load(1, (_, _) => slow.Task);
        // The first attempt throws and later ones give 20, so the result can only come from a
        // retry that the request makes by itself.
        request.Load(2, (_, _) => ++attempts == 1 ? throw new IOException("The line dropped.") : Task.FromResult(20));
        // The load for key 1 finishes after key 2 was asked for. Its 10 must be dropped, and as
        // key 2 has failed so far, there is no result at all.
        slow.SetResult(10);
        request.TryGetResult(out _).ShouldBeFalse();

        _game.Pass(4);
        // Asking again for a key that is already loaded must not start another load, so the result
        // stays 20 and never becomes 30.
        request.Load(2, (_, _) => Task.FromResult(30));
        request.TryGetResult(out var result).ShouldBeTrue();
        result.ShouldBe(20);
    }

    /// <summary>
    /// The floor's upper side lies at height 0, which the tests take as ground level. It is laid
    /// before the room opens, so that whoever enters has something to stand on.
    /// </summary>
    private FittingRoom Open(GameMode mode = GameMode.Single)
    {
        Blockout.Block(-50, -1, -50, 50, 0, 50);
        return _game.Await(FittingRoom.OpenAsync(mode: mode));
    }

    private CharacterRenderRoot Dressed(CharacterRenderRoot character)
    {
        // Looks load asynchronously, so the renderer is null at first and must be awaited. The
        // second that follows lets the firearm come up and the pose settle.
        _game.Await(Engine.Async.Frame.Until(() => character.CurrentFirearmRenderer is not null));
        _game.Pass(1);
        return character;
    }

    /// <summary>
    /// Asks briefly to put the firearm away and then to be ready again, which brings up the other
    /// one. Two calls lead back to the first firearm. The last wait covers the whole change.
    /// </summary>
    private void Swap(CharacterRenderRoot own)
    {
        own.SceneObject.Require<Puppet>().Input.DesiredCharacterState = CharacterState.UnequippingFirearm;
        _game.Pass(0.1f);
        own.SceneObject.Require<Puppet>().Input.DesiredCharacterState = CharacterState.Ready;
        _game.Pass(1.5f);
    }

    /// <summary>
    /// Includes inactive components, so parts lying unused in a pool are counted too, unlike in
    /// Shown.
    /// </summary>
    private List<T> Made<T>()
        where T : Component => [.. _game.Application.Scenes.FindAll<T>(includeInactive: true)];

    private IEnumerable<T> Shown<T>()
        where T : Component => Made<T>().Where(part => part.IsActiveAndEnabled);
}
