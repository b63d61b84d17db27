using System.Runtime;
using RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// What the last run had to compile on its way is compiled on another core now, before it is called: first what the start
/// needs, and while the player is in the menus, what his first match needs.
/// </summary>
internal sealed class CompilingAhead
{
    private const string Start = "startup.profile";

    private readonly string _match;
    private readonly string _nextMatch;
    private bool _awaitsMatch;

    /// <param name="folder">Keeps the notes of the last run.</param>
    public CompilingAhead(string folder)
    {
        (_match, _nextMatch) = (Path.Combine(folder, "match.profile"), Path.Combine(folder, "match.next.profile"));
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(Start);
    }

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

    /// <summary>Beginning or ending notes also writes those that were being taken.</summary>
    private void TakeNotes(string step)
    {
        if (step == LoadTimes.FirstPicture)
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
