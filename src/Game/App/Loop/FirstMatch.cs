using Engine.Injection;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A facility: a match that the game goes into straight after signing in, in place of menus and tutorial.</summary>
public sealed class FirstMatch
{
    /// <summary>Is given the global scope. It is asked once, so a reboot takes the usual road.</summary>
    public Func<Scope, Task<MatchInput>>? Choose { get; set; }

    /// <summary>For runs that nobody watches: the terms are left for a later start, and a new player is a guest with an alias.</summary>
    public bool SkipsQuestions { get; set; }
}
