namespace Legacy.Arcade.Match;

/// <summary>Takes the shots that hit it, on the server.</summary>
internal interface IBreakable
{
    void Hurt(Contestant source, float damage, Vector3 place);
}
