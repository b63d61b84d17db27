/*
 * Plays out the quiet part of a heist and checks who notices what, how fast, and what stops the
 * alarm. Nearly all tests set up a Watch street, bring people in around Post, move the player with
 * Put and let time pass; the last one uses the Tutorial map. SecondsUntil advances the match until
 * a condition holds and returns the time taken, so consecutive calls measure consecutive stages.
 * An alarm runs from suspicion through a person's own alert and their report to the house's alert
 * and finally loud mode, and the expected times of one test explain the waits chosen in others.
 */
using Engine.Audio;
using Engine.Input;
using Engine.Physics;
using Engine.Scenes;
using Game.Tests.Presentation;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.UI.HUD;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Stealth;

public sealed class QuietHeistTests
{
    /// <summary>
    /// A share of the expected time, not seconds: 1.1 seconds may be off by 0.275, and 3 seconds by
    /// 0.75.
    /// </summary>
    private const float Tolerance = 0.25f;
    private static readonly Vector3 Post = new(4, 0.05f, -9);

    /// <summary>
    /// Full tilt of the stick alone must stay below the warning, so the first second is checked
    /// before the stick is pressed in to sprint.
    /// </summary>
    [Fact]
    public void A_customer_walks_with_the_stick_at_its_rim_and_is_warned_only_when_he_wants_to_sprint()
    {
        using var street = new Watch(isCasing: true);
        var (hands, screen) = (street.Host.Application.Input.Feed, street.Host.Game.Screen);
        var gamepad = hands.Connect();
        hands.Tilt(gamepad, GamepadAxis.LeftY, 1);
        street.Match.Pass(1);
        screen.ShownTexts.ShouldNotContain("WALK LIKE A CUSTOMER");

        hands.Press(gamepad, GamepadButton.LeftStick);
        street.Match.Pass(1);
        screen.ShownTexts.ShouldContain("WALK LIKE A CUSTOMER");
    }

    [Fact]
    public void A_guard_who_has_glimpsed_somebody_looks_for_him_and_goes_back_to_his_round()
    {
        using var street = new Watch();
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring("WakefulGuard", Post);
        var seenAt = guard.Transform.Position + new Vector3(8, 0, 0);

        street.Put(seenAt);
        street.SecondsUntil(() => guard.Suspicious).ShouldBe(1.1f, Tolerance * 1.1f);
        // Together with the 1.1 seconds before, he has been watched for about 2 seconds. That is
        // short of the 3 that alert a guard at this distance, so the guard searches without
        // raising the alarm.
        street.Match.Pass(0.9f);
        street.Put(Watch.OutOfSight);

        street.SecondsUntil(() => DistanceTo(seenAt) < 2).ShouldBeLessThan(14);
        guard.IsInvestigating.ShouldBeTrue();
        // The two points of his round are 1 metre apart, so 1.5 metres from Post covers both.
        street.SecondsUntil(() => DistanceTo(Post) < 1.5f).ShouldBeLessThan(20);
        (guard.Alerted, guard.IsInvestigating, street.House.Alerted).ShouldBe((false, false, false));

        // Height is left out, so that a difference in floor level does not count as distance.
        float DistanceTo(Vector3 place) => ((guard.Transform.Position - place) with { Y = 0 }).Length();
    }

    /// <summary>
    /// The stages follow one another: 3 seconds in view, 0.5 until he starts to report, 8 for the
    /// report itself. The news then travels to the far customer, and one second later the house is
    /// loud.
    /// </summary>
    [Fact]
    public void Who_stays_in_view_is_reported_and_the_whole_house_knows_before_the_heist_is_loud()
    {
        using var street = new Watch();
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var far = street.Bring("Customer", new(18, 0.05f, -9));
        var guard = street.Bring("WakefulGuard", Post);

        street.Put(guard.Transform.Position + new Vector3(8, 0, 0));
        street.SecondsUntil(() => guard.Alerted).ShouldBe(3, Tolerance * 3);
        street.SecondsUntil(() => guard.AlertingOthers).ShouldBe(0.5f, 0.3f);
        street.SecondsUntil(() => street.House.Alerted).ShouldBe(8, 0.1f);
        street.Match.Mode.SceneObject.Require<PhaseManager>().LoudModeStarted.ShouldBeFalse();

        // News takes 0.3 seconds per metre, so a customer about 14 metres away hears after some
        // 4.2 seconds.
        var news = 0.3f * Vector3.Distance(far.Transform.Position, guard.Transform.Position);
        street.SecondsUntil(() => far.AlertedByOthers).ShouldBe(news, 0.3f);
        street.SecondsUntil(() => street.House.LoudMode).ShouldBe(1, 0.1f);
        street.Match.Step(2);
        // The phase manager follows the house's loud mode by a moment, hence the two steps before
        // it is asked.
        street.Match.Mode.SceneObject.Require<PhaseManager>().LoudModeStarted.ShouldBeTrue();
        street.Match.Until(() => street.Host.Game.Screen.ShownTexts.Contains("You were seen"), seconds: 4);
    }

    /// <summary>Where two marks would lie on each other at the edge of the view.</summary>
    [Fact]
    public void Whoever_is_sure_behind_the_player_is_marked_rather_than_whoever_wonders_nearer()
    {
        using var street = new Watch();
        var (near, far) = (street.Bring("Customer", new(-0.2f, 0.05f, -3.9f)), street.Bring("Customer", Post));
        // Twice a point minus another is the second mirrored in the first, so from OutOfSight this
        // direction leads straight away from Post and puts the alerted person behind the player.
        street.Host.LookAt(Watch.OutOfSight * 2 - Post);

        (near.IsInvestigating, far.Alerted, far.Alertness) = (true, true, 1);
        street.Match.Pass(0.4f);

        (IsMarked(near), IsMarked(far)).ShouldBe((false, true));

        // The marker is found by the transform it tracks, and exactly one must match. It counts as
        // shown when its canvas is not hidden and its group has some opacity.
        bool IsMarked(HeistAlertnessIndicator person) =>
            street
                .Host.Application.Scenes.FindAll<StealthAlertnessMarker>()
                .Single(mark => mark._screenTracker.TargetTransform == person.MarkerPosition)
                is { ShouldHideCanvas: false, _group.Alpha: > 0 };
    }

    /// <summary>
    /// The jump makes a noise while the player is already in view. Being seen must win as the
    /// stated reason, even though hearing may have come first.
    /// </summary>
    [Fact]
    public void Whoever_is_heard_and_then_seen_reads_that_he_was_seen()
    {
        using var street = new Watch();
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring("WakefulGuard", Post);
        street.Put(guard.Transform.Position + new Vector3(8, 0, 0));
        street.Host.Press(Jump);

        street.SecondsUntil(() => street.House.LoudMode);

        street.Match.Until(() => street.Host.Game.Screen.ShownTexts.Contains("You were seen"), seconds: 4);
    }

    /// <summary>
    /// Left alone, the teller needs about 8.5 seconds from her own alert to the alarm of the house,
    /// which fits 0.5 seconds of hesitation and 8 of reporting. The armed case must therefore step
    /// in before that time is up.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_teller_calls_the_police_unless_a_gun_is_pointed_at_her_and_tied_she_never_does(bool hasGun)
    {
        using var street = new Watch();
        var teller = street.Bring("Teller", Post);
        street.Put(Post + new Vector3(3, 0, 0));
        street.SecondsUntil(() => teller.Alerted, atMost: 5);
        if (!hasGun)
        {
            street.SecondsUntil(() => street.House.Alerted).ShouldBe(8.5f, 0.4f);
            return;
        }

        // Four seconds lie within her report, so the gun has to interrupt a call under way and not
        // prevent a later one.
        street.Match.Pass(4);
        street.Host.LookAt(teller.Transform.Position + new Vector3(0, 1.2f, 0));
        street.SecondsUntil(() => State() == CharacterState.Prone, atMost: 8).ShouldBeLessThan(2);
        teller.AlertingOthers.ShouldBeFalse();

        // She lies down by now, so the player walks up close and looks at 0.2 metres instead of
        // chest height. The ten seconds that follow exceed the 8.5 she would have needed to call.
        street
            .Host.WalkTo(teller.Transform.Position, within: 1.2f)
            .LookAt(teller.Transform.Position + new Vector3(0, 0.2f, 0));
        street.Match.Pass(10);
        (State(), teller.AlertingOthers).ShouldBe((CharacterState.Prone, false));
        street.Host.Hold(InteractUp, 2.4f);
        street.SecondsUntil(() => State() == CharacterState.Tied).ShouldBeLessThan(2);
        // With the player gone for 30 seconds, nothing but the ties keeps her quiet.
        street.Put(Watch.OutOfSight);
        street.Match.Pass(30);
        street.House.Alerted.ShouldBeFalse();

        CharacterState State() => teller.SceneObject.Require<CharacterStateMachine>().CurrentState;
    }

    [Fact]
    public void A_customer_is_minded_by_nobody_and_the_alarm_puts_his_mask_on()
    {
        using var street = new Watch(isCasing: true);
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring("WakefulGuard", Post);
        street.Put(Post + new Vector3(4, 0, 0));
        // Eight seconds at 4 metres would be more than enough to alert a guard if the player were
        // not casing; an openly seen burglar takes about 3 at twice the distance.
        street.Match.Pass(8);
        (guard.Suspicious, street.Host.State).ShouldBe((false, CharacterState.Casing));

        // Holding the mask key must have no effect here; the player becomes Ready through the
        // alarm that follows.
        street.Host.Hold(MaskEquip, 0.5f);
        street.Match.Pass(1);
        street.Host.State.ShouldBe(CharacterState.Casing);

        street.House.AlertEveryone(guard);
        street.Match.Until(() => street.Host.State == CharacterState.Ready, seconds: 4);
    }

    [Fact]
    public void A_customer_is_a_burglar_where_only_staff_may_go()
    {
        using var street = new Watch(isCasing: true);
        var room = new SceneObject("Staff") { Layer = LayerTable.IgnoreRaycast };
        room.Add(new BoxCollider { Size = new(3, 3, 3), IsTrigger = true });
        room.Add<SuspiciousZoneCasingModeConcealmentRemover>();
        // The 3-metre cube spans X from 2.5 to 5.5 metres beyond Post. The player first stands at
        // 8, outside it, and then at 4, inside, while the guard's round ends at 1.
        room.Transform.LocalPosition = Post + new Vector3(4, 1, 0);
        street.Host.Application.Scenes.Active.Add(room);
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring("WakefulGuard", Post);

        street.Put(Post + new Vector3(8, 0, 0));
        street.Match.Pass(4);
        guard.Suspicious.ShouldBeFalse();
        street.Put(Post + new Vector3(4, 0, 0));
        street.SecondsUntil(() => guard.Alerted).ShouldBeLessThan(6);
    }

    [Fact]
    public void Whoever_finds_a_body_calls_for_help()
    {
        using var street = new Watch();
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var customer = street.Bring("Customer", Post + new Vector3(6, 0, 0));
        street.Kill(customer);
        // The guard is brought in after the body has had time to fall, so he finds it and does not
        // witness the killing.
        street.Match.Pass(3);

        var guard = street.Bring("WakefulGuard", Post);

        street.SecondsUntil(() => guard.Alerted).ShouldBeLessThan(10);
        street.SecondsUntil(() => street.House.Alerted).ShouldBeLessThan(10);
    }

    [Fact]
    public void Whom_the_crew_has_tied_the_police_set_free_and_he_runs_out_of_the_house()
    {
        using var street = new Watch();
        street.AddRound(Post + new Vector3(3, 0, 0), Post + new Vector3(4, 0, 0));
        var witness = street.Bring("Customer", Post);
        var (bonds, body) = (
            witness.SceneObject.Require<NPCTieDown>(),
            witness.SceneObject.Require<CharacterController>()
        );
        // The layer is noted before the tying and compared after the release, so a witness whose
        // collider does not return to its former layer is caught.
        var layer = body.FixedData.ColliderLayer;
        street.Host.Do(() =>
        {
            bonds.OnInteractionFinish(street.Host.Hero.Require<Interactor>());
            return true;
        });
        street.SecondsUntil(() => bonds.Tied).ShouldBeLessThan(2);
        street.House.GoLoud();

        street.Put("SquadConstable", Post + new Vector3(5, 0, 0));
        street.SecondsUntil(() => bonds.HasBeenFreed).ShouldBeLessThan(15);
        street.Match.Step(2);
        body.FixedData.ColliderLayer.ShouldBe(layer, "he is in nobody's way any more");
        // A missing network object and an invalid one both count as gone, so the wait ends when he
        // has left the house and been removed.
        street.SecondsUntil(() => witness.Object is not { IsValid: true }, atMost: 60).ShouldBeLessThan(50);
    }

    /// <summary>
    /// The calls for help come right after the tying has begun and before it completes, when an
    /// alert could otherwise pull the person out of it.
    /// </summary>
    [Theory]
    [InlineData("WakefulGuard")]
    [InlineData("Customer")]
    public void Whoever_wants_to_call_for_help_as_the_ties_close_is_tied_all_the_same(string who)
    {
        using var street = new Watch();
        var person = street.Bring(who, Post);

        street.Tie(person);
        person.TryAlertEveryone();
        person.AlertMe();

        street.SecondsUntil(() => person.SceneObject.Require<NPCTieDown>().Tied, atMost: 3).ShouldBeLessThan(2);
    }

    [Fact]
    public void Bullets_fly_over_a_witness_who_was_tied_while_he_stood()
    {
        using var street = new Watch();
        var (host, witness) = (street.Host, street.Bring("Customer", Post));
        var bonds = witness.SceneObject.Require<NPCTieDown>();
        host.Do(() =>
        {
            bonds.OnInteractionFinish(host.Hero.Require<Interactor>());
            return true;
        });
        street.SecondsUntil(() => bonds.Tied).ShouldBeLessThan(2);
        street.Match.Pass(1);

        // The same horizontal shot is tried at two heights: 1.4 metres would hit somebody
        // standing, and 0.4 shows that the body is still there to be hit lower down.
        Strikes(height: 1.4f).ShouldBeFalse();
        Strikes(height: 0.4f).ShouldBeTrue();

        bool Strikes(float height)
        {
            var impacts = new List<FiredShotImpact>();
            var from = witness.Transform.Position + new Vector3(2, height, 0);
            host.Hero.Require<FirearmSimulator>().GetShotImpacts(from, -Vector3.UnitX, impacts);
            // An impact carries either a hitbox or a plain collider. Going up to the owning
            // NPCTieDown makes sure that this witness was struck and not something behind him.
            return impacts.Exists(impact =>
                (impact.ImpactHitbox?.SceneObject ?? impact.ImpactCollider!.SceneObject).GetInParents<NPCTieDown>()
                == bonds
            );
        }
    }

    [Fact]
    public void Nobody_stays_on_top_of_whoever_kneels_on_the_floor()
    {
        using var street = new Watch();
        var witness = street.Bring("Customer", Post);
        var hero = street.Host.Hero;
        street.Host.Do(() =>
        {
            witness.SceneObject.Require<NPCTieDown>().OnInteractionFinish(hero.Require<Interactor>());
            return true;
        });
        street.Match.Pass(2);

        // The player is set down almost exactly on the kneeling witness. After 1.5 seconds he must
        // have been moved at least 0.4 metres away, yet not flung farther than 1.
        street.Put(witness.Transform.Position + new Vector3(0.1f, 0, 0));
        street.Match.Pass(1.5f);
        Vector3.Distance(hero.Transform.Position, witness.Transform.Position).ShouldBeInRange(0.4f, 1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_guard_who_has_fallen_or_been_tied_leaves_his_point_of_the_round_to_the_others(bool isTied)
    {
        using var street = new Watch();
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring("WakefulGuard", Post);
        var rounds = street.Host.Scope.Resolve<GuardpointController>();
        var point = rounds.GetLastVisitedWaypointForGuard(guard.SceneObject.Require<AiAgent>())!;
        // A point held by a guard is closed to others, which has to be true first for its release
        // to mean anything.
        point.AvailableForAI.ShouldBeFalse();

        if (isTied)
        {
            street.Tie(guard);
        }
        else
        {
            street.Kill(guard);
        }

        street.Match.Pass(3);
        point.AvailableForAI.ShouldBeTrue();
    }

    [Fact]
    public void A_guard_who_is_shot_amid_his_report_falls_silent()
    {
        using var street = new Watch();
        street.AddRound(Post, Post + new Vector3(1, 0, 0));
        var guard = street.Bring("WakefulGuard", Post);
        street.Put(guard.Transform.Position + new Vector3(8, 0, 0));
        // He starts to report after roughly 3 seconds in view plus 0.5, so 7 leaves room. Killing
        // him must then stop the sound within 0.2 seconds.
        street.SecondsUntil(Reports, atMost: 8).ShouldBeLessThan(7);

        street.Kill(guard);

        street.Match.Pass(0.2f);
        Reports().ShouldBeFalse();

        // Any playing source whose clip name starts with Report counts; a source without a clip
        // compares as null and does not.
        bool Reports() =>
            street
                .Host.Application.Scenes.FindAll<AudioSource>()
                .Exists(source => source.IsPlaying && source.Clip?.Name.StartsWith("Report") == true);
    }

    /// <summary>
    /// A guard being tied does become alerted, but without the sound that tells the player of a
    /// blunder. The second guard then notices the player in the ordinary way, which proves that the
    /// ear would have heard that sound.
    /// </summary>
    [Fact]
    public void A_clean_capture_does_not_sound_like_a_mistake()
    {
        using var street = new Watch();
        var ear = new Ear(street.Host.Application);
        var guard = street.Bring("WakefulGuard", Post);

        street.Tie(guard);
        street.Match.Pass(4);
        (guard.Alerted, ear.Count("SuspicionStart")).ShouldBe((true, 0));

        var other = street.Bring("WakefulGuard", Post + new Vector3(0, 0, -3));
        street.Put(other.Transform.Position + new Vector3(8, 0, 0));
        street.SecondsUntil(() => other.Suspicious);
        ear.Count("SuspicionStart").ShouldBe(1);
    }

    /// <summary>
    /// At first the camera sees and the operator has nothing to switch on. Afterwards the camera is
    /// blind in all three cases, but only the disturbed operator is able to operate it again, since
    /// the others are dead or tied.
    /// </summary>
    [Theory]
    [InlineData("killed")]
    [InlineData("tied")]
    [InlineData("disturbed")]
    public void Cameras_are_blind_without_their_operator_who_looks_up_when_his_screens_go_dark(string how)
    {
        using var street = new Watch();
        var camera = street.Put("WatchedCamera", Post + new Vector3(0, 3, 0)).SceneObject.Require<SecurityCamera>();
        street.Put("Console", Post);
        var operatorsMind = street.Bring("CameraOperator", Post);
        var clerk = operatorsMind.SceneObject.Require<SecurityCameraOperator>();
        (camera._perceiver!.CanSee, clerk.CanOperate).ShouldBe((true, false));

        switch (how)
        {
            case "killed":
                street.Kill(operatorsMind);
                break;
            case "tied":
                street.Tie(operatorsMind);
                break;
            default:
                clerk._disableCamerasEventInvoker.BuildAndPublish();
                break;
        }

        street.Match.Pass(1.5f);
        (camera._perceiver.CanSee, clerk.CanOperate).ShouldBe((false, how == "disturbed"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_camera_reports_whom_it_sees_unless_it_is_shot_first(bool isShot)
    {
        using var match = TestMatch.Start("Tutorial");
        var (host, camera) = (match.Host, match.Host.All<SecurityCamera>().Single());
        // The other witnesses are removed, so that a house alert can be put down to the camera.
        host.All<NPCTieDown>().ForEach(witness => host.Runner.Despawn(witness.Object));
        var mind = camera.SceneObject.Require<HeistAlertnessIndicator>();
        host.Hero.Require<CharacterMovement>()._kcc.SetPosition(new(6.9f, 0.35f, 13.2f));

        match.Until(() => mind.Alerted, seconds: 5);
        if (isShot)
        {
            host.LookAt(camera._forwardDirectionTransform.Position).Hold(Fire, 0.2f);
            match.Until(() => !camera._hitPoints.IsAlive, seconds: 1);
        }

        // Nine seconds outlast the 8.5 or so that a report takes, so an unshot camera has raised
        // the alarm by now and a destroyed one has missed its chance.
        match.Pass(9);
        match.Mode.SceneObject.Require<GlobalHeistAlertness>().Alerted.ShouldBe(!isShot);
        camera._activityIndicatorSceneObject!.IsActive.ShouldBe(!isShot);
    }
}
