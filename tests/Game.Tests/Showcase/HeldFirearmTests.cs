/*
 * Fires, reloads and aims the held firearms in simulated time. Draw makes one ready and connects
 * its events to the shot counter and the list of sounds; Pull holds the trigger for a given time.
 * The tests then compare shots, rounds and sounds.
 */
using Content.Firearms;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Showcase;

namespace Game.Tests.Showcase;

public sealed class HeldFirearmTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly List<string> _sounds = [];
    private int _shots;

    public void Dispose() => _test.Dispose();

    [Theory]
    [InlineData("Drover", 11)]
    [InlineData("Tinker", 15)]
    [InlineData("Porter", 1)]
    public void A_trigger_held_for_a_second_fires_at_the_firearms_own_rate(string name, int shots)
    {
        // Slightly over a second, so that a shot due right at its end still counts. The Porter
        // fires once however long the trigger is held.
        Pull(Draw(name), seconds: 1.02f);

        _shots.ShouldBe(shots);
    }

    [Fact]
    public void An_empty_magazine_is_changed_with_its_sounds_and_nothing_fires_meanwhile()
    {
        var rifle = Draw("Drover");
        // Longer than 30 rounds last at about ten a second, so the reload has begun with the
        // trigger still held.
        Pull(rifle, seconds: 4);
        (_shots, rifle.IsReloading).ShouldBe((30, true));

        _test.Pass(1.2f);

        rifle.Rounds.ShouldBe(30);
        _sounds
            .Where(sound => sound != "Eject")
            .ShouldBe(["Draw", "DryFire", "MagazineOut", "MagazineIn", "ActionBack", "ActionForward"]);
    }

    [Fact]
    public void A_shotgun_is_loaded_shell_by_shell_until_the_trigger_is_pulled()
    {
        var shotgun = Draw("Stoker");
        for (var shot = 0; shot < 4; shot++)
        {
            Pull(shotgun, seconds: 0.6f);
        }

        shotgun.Reload();
        _test.Pass(0.6f);
        // Pulling breaks off the loading after two shells: 7 rounds, less 5 shots, plus 2 shells
        // leaves 4.
        Pull(shotgun, seconds: 1);

        (_shots, shotgun.Rounds, _sounds.Count(sound => sound == "ShellIn")).ShouldBe((5, 4, 2));
    }

    [Fact]
    public void Every_sight_comes_onto_the_axis_of_the_eye()
    {
        foreach (var name in Arsenal.Held.Keys)
        {
            var held = Draw(name);
            held.IsAiming = true;
            _test.Pass(0.3f);

            var sight = held
                .SceneObject.SelfAndDescendants()
                .Single(part => part.Name == "AimDownSightsAlignment")
                .Transform;
            // A sight can lie on the axis and still point elsewhere, so place and direction are
            // checked apart.
            sight.Position.AngleTo(Vector3.UnitZ).ShouldBeLessThan(0.02f, name);
            sight.Forward.AngleTo(Vector3.UnitZ).ShouldBeLessThan(0.02f, name);
        }
    }

    private HeldFirearm Draw(string name)
    {
        var held = Arsenal.Held[name].Value.Instantiate();
        // Connected before any time passes, or the sound of drawing would be missed.
        held.Fired += () => _shots++;
        held.Handled += _sounds.Add;
        _test.Pass(0.6f);
        return held;
    }

    private void Pull(HeldFirearm held, float seconds)
    {
        held.IsTriggerHeld = true;
        _test.Pass(seconds);
        held.IsTriggerHeld = false;
        // One step with the trigger released, so that the next pull counts as a new one.
        _test.Step();
    }
}
