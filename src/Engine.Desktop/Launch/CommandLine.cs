using System.Globalization;
using Engine.Device;

namespace Engine.Desktop;

/// <summary>The arguments by which people and tests drive the game and the gallery.</summary>
public sealed class CommandLine
{
    public const string Help = """
          --offscreen        run without a display
          --size 1280x720    the size of the picture in pixels
          --picture FILE     write a PNG file; may be given several times
          --at SECONDS       when the picture before it is taken
          --seconds N        end after N seconds; otherwise after the last picture
          --data FOLDER      where preferences, the account and downloaded packages live
          --language de      speak this language
          --services URL     use others' services instead of starting its own
          --match QUEUE      go straight into that match; with --services, together with all who do so
          --test-session ID  host that session, or join it, and log who comes and goes
          --mute             stay silent
          --timings          print when each step of loading ends and how long it took, in milliseconds
          --development      log every step, and offer what only developers need
          --help             show this
        """;

    private const int LargestSide = 8192;

    private readonly string[] _arguments;
    private readonly List<(string File, double? Seconds)> _pictures = [];
    private readonly List<string> _names = [];
    private double? _earlyMoment;

    /// <exception cref="HostException">An option is unknown, or its value missing or wrong.</exception>
    public CommandLine(string[] arguments)
    {
        _arguments = arguments;
        var rest = new Queue<string>(arguments);
        while (rest.TryDequeue(out var argument))
        {
            Read(
                argument,
                () =>
                    rest.TryDequeue(out var value) && value is not ("" or ['-', '-', ..])
                        ? value
                        : throw new HostException($"{argument} needs a value.")
            );
        }

        if (_earlyMoment is not null)
        {
            throw new HostException("--at needs a --picture of its own.");
        }

        if (_pictures.Exists(picture => picture.Seconds > Seconds))
        {
            throw new HostException("A picture is asked for --at a time after the run's --seconds.");
        }
    }

    public HostOptions Host { get; private set; } = new();
    public double? Seconds { get; private set; }
    public string? DataFolder { get; private set; }
    public string? Language { get; private set; }
    public Uri? Services { get; private set; }
    public string? Match { get; private set; }
    public bool WantsTimings { get; private set; }
    public bool IsDevelopment { get; private set; }
    public bool WantsHelp { get; private set; }
    public bool WantsPictures => _pictures.Count > 0;

    /// <summary>The arguments that are no options.</summary>
    public IReadOnlyList<string> Names => _names;

    /// <param name="usualMoment">When a picture is taken for which neither --at nor --seconds tells.</param>
    public RunPlan Plan(double usualMoment) =>
        new()
        {
            Seconds = Seconds,
            Pictures = _pictures.ConvertAll(picture => new PictureRequest(
                picture.File,
                picture.Seconds ?? Seconds ?? usualMoment
            )),
        };

    /// <param name="usualDataFolder">Serves if --data names none.</param>
    public DeviceInfo Device(string? usualDataFolder) =>
        new()
        {
            CommandLine = _arguments,
            DataFolder = DataFolder ?? usualDataFolder,
            ForcedLanguage = Language,
            IsDevelopmentBuild = IsDevelopment,
        };

    private static double ReadSeconds(string option, string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && double.IsFinite(seconds) && seconds >= 0
            ? seconds
            : throw Wrong(option, "seconds such as 2.5", text);

    private static (int, int) ReadSize(string text) =>
        Array.ConvertAll(text.Split('x'), side => int.TryParse(side, out var pixels) ? pixels : 0)
            is [> 0 and <= LargestSide and var width, > 0 and <= LargestSide and var height]
            ? (width, height)
            : throw Wrong("--size", $"a size such as 1280x720, up to {LargestSide} a side", text);

    private static Uri ReadAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address
            : throw Wrong("--services", "an http or https address", text);

    private static string ReadLanguage(string text) =>
        text.Length == 2 && text.All(char.IsAsciiLetter)
            ? text.ToLowerInvariant()
            : throw Wrong("--language", "two letters such as de", text);

    private static HostException Wrong(string option, string expected, string found) =>
        new($"{option} takes {expected}, not '{found}'.");

    private void Read(string argument, Func<string> value)
    {
        switch (argument)
        {
            case "--offscreen":
                Host = Host with { IsOffscreen = true };
                break;
            case "--timings":
                WantsTimings = true;
                break;
            case "--mute":
                Host = Host with { IsMuted = true };
                break;
            case "--development":
                IsDevelopment = true;
                break;
            case "--size":
                Host = Host with { Size = ReadSize(value()) };
                break;
            case "--picture":
                _pictures.Add((value(), _earlyMoment));
                _earlyMoment = null;
                break;
            case "--at" when _pictures is [.., (var file, null)]:
                _pictures[^1] = (file, ReadSeconds(argument, value()));
                break;
            case "--at":
                _earlyMoment = ReadSeconds(argument, value());
                break;
            case "--seconds":
                Seconds = ReadSeconds(argument, value());
                break;
            case "--data":
                DataFolder = Path.GetFullPath(value());
                break;
            case "--language":
                Language = ReadLanguage(value());
                break;
            case "--services":
                Services = ReadAddress(value());
                break;
            case "--match":
                Match = value();
                break;
            case "--test-session":
                // The game reads the name from the device's command line, and answers in its log.
                value();
                IsDevelopment = true;
                break;
            case "--help" or "-h":
                WantsHelp = true;
                break;
            case ['-', ..]:
                throw new HostException($"There is no option {argument}; --help lists them.");
            default:
                _names.Add(argument);
                break;
        }
    }
}
