/*
 * Splits command lines at their spaces, as a shell would hand them over, and checks what
 * CommandLine makes of them for the host, the run, the device and the services. Mistakes have to
 * come out of the constructor, before anything is started.
 */
namespace Engine.Desktop.Tests;

public sealed class CommandLineTests
{
    [Fact]
    public void Every_option_reaches_what_it_is_for()
    {
        var line = new CommandLine(
            "--offscreen --mute --size 640x360 --at 1.5 --picture a.png --picture b.png --seconds 4 --data saves --language DE --services http://localhost:5000".Split()
        );

        line.Host.ShouldBe(
            new HostOptions
            {
                IsOffscreen = true,
                IsMuted = true,
                Size = (640, 360),
            }
        );
        // The --at belongs to the picture before it. The second has none and is taken at the end
        // of the run, at 4 seconds, so the usual moment of 3 goes unused.
        line.Plan(usualMoment: 3).Pictures.ShouldBe([new("a.png", 1.5), new("b.png", 4)]);
        var device = line.Device(usualDataFolder: "elsewhere");
        (device.DataFolder, device.ForcedLanguage, line.Services!.Port).ShouldBe(
            (Path.GetFullPath("saves"), "de", 5000)
        );
    }

    [Theory]
    [InlineData("--fast", "no option --fast")]
    [InlineData("--picture --mute", "--picture needs a value")]
    [InlineData("--size 0x720", "not '0x720'")]
    [InlineData("--seconds NaN", "not 'NaN'")]
    [InlineData("--services file:///etc", "http or https")]
    [InlineData("--picture a.png --at 1 --at 2", "--at needs a --picture")]
    [InlineData("--picture a.png --at 5 --seconds 2", "after the run's --seconds")]
    public void A_mistake_is_named(string arguments, string message) =>
        Should.Throw<HostException>(() => new CommandLine(arguments.Split())).Message.ShouldContain(message);
}
