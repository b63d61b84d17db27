using System.Runtime;
using RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// What the last run had to compile on its way is compiled on another core now, before it is called: first what the start
/// needs, and while the player is in the menus, what his first match needs.
/// </summary>
internal sealed class CompilingAhead
{
    private const string Start = "startup.profile";

    /// <summary>The runtime puts so many notes into a file and drops the rest.</summary>
    private const int MostNotes = 16_384;

    /// <summary>The steps of the start that end one file and begin the next.</summary>
    private static readonly string[] Cuts = ["LOAD_GLOBAL", "LOAD_COMMON"];

    private readonly Queue<string> _parts = new(Cuts);
    private readonly string _folder;
    private readonly string _match;
    private readonly string _nextMatch;
    private bool _awaitsMatch;

    /// <param name="folder">Keeps the notes of the last run.</param>
    public CompilingAhead(string folder)
    {
        _folder = folder;
        (_match, _nextMatch) = (Path.Combine(folder, "match.profile"), Path.Combine(folder, "match.next.profile"));
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(Start);
    }

    /// <summary>Those of the start's files that have hardly any room left: the start needs another cut.</summary>
    public List<string> FindFull() =>
        [
            .. Cuts.Select(FileOf)
                .Prepend(Start)
                .Where(file => File.Exists(Path.Combine(_folder, file)))
                .Where(file => CountNotes(Path.Combine(_folder, file)) > 0.95 * MostNotes),
        ];

    public void OnStepEnded(string step)
    {
        try
        {
            TakeNotes(step);
        }
        catch (IOException)
        {
            // Another game in the same folder was quicker, and its notes do as well.
        }
    }

    private static string FileOf(string cut) => $"{cut.ToLowerInvariant()}.profile";

    /// <summary>By the runtime's own count at the file's beginning: of methods, and of the libraries that they need.</summary>
    private static int CountNotes(string file)
    {
        var header = File.ReadAllBytes(file).AsSpan(16, 2 * sizeof(int));
        return BitConverter.ToInt32(header) + BitConverter.ToInt32(header[sizeof(int)..]);
    }

    /// <summary>Beginning or ending notes also writes those that were being taken.</summary>
    private void TakeNotes(string step)
    {
        if (_parts.TryPeek(out var part) && part == step)
        {
            _parts.Dequeue();

            // Elsewhere, since it writes the last part first.
            Task.Run(() => ProfileOptimization.StartProfile(FileOf(part)));
        }
        else if (step == LoadTimes.FirstPicture)
        {
            // Taken in a copy, since a run without a match would leave notes of none.
            if (File.Exists(_match))
            {
                File.Copy(_match, _nextMatch, overwrite: true);
            }

            ProfileOptimization.StartProfile(Path.GetFileName(_nextMatch));
            _awaitsMatch = true;
        }
        else if (step == LoadTimes.MatchPicture)
        {
            ProfileOptimization.StartProfile(null);

            // A machine with one core takes no notes.
            if (_awaitsMatch && File.Exists(_nextMatch))
            {
                File.Move(_nextMatch, _match, overwrite: true);
            }

            _awaitsMatch = false;
        }
    }
}
