/*
 * Holds the crew's callouts as plain text: one Script for each of eight characters, and two
 * separate constants for the sounds made when hurt and when helped up. Each Script is built from
 * two raw strings, the loud lines first and the hushed ones second, so swapping the arguments
 * would still compile but trade the two moods. Within a string, a line is a cue name, a colon and
 * its alternatives parted by bars, so spoken text keeps clear of both signs. The hushed text
 * repeats only some of the loud cues and adds none of its own; Downed, Revived and LoudModeStart,
 * for example, have loud lines only.
 */
namespace Content.Sounds;

/// <summary>What the heisters call out: aloud, and hushed for as long as nobody has noticed them.</summary>
internal static class CrewScripts
{
    /// <summary>
    /// Written in the same form as a line of the scripts, but with bracketed sounds in place of
    /// words: one cue, HealthDrop, and four alternatives between the bars, from ['u h] to ['oo f].
    /// None of the scripts below has a HealthDrop line, so these sounds are tied to no one
    /// character. The third, [h 'er], is also spelled out in HelpedUp, and changing it here leaves
    /// that one as it is.
    /// </summary>
    public const string Hurt = "HealthDrop: ['u h] | ['ah] | [h 'er] | ['oo f]";

    /// <summary>He gets up with a groan, and his thanks follow at once.</summary>
    public const string HelpedUp = "Reviving: [h 'u] | [h 'er]";

    /// <summary>A doorman, who stands in the gap while the others carry.</summary>
    public static readonly Script Tavrin = new(
        """
        Spotted: One guard, straight ahead. | Guard, over there. | I see a man with a gun.
        Reloading: I need to reload. | Cover me, I'm reloading. | New magazine. Hold the door.
        OutOfAmmunition: I'm out of bullets. | I have nothing left to shoot with.
        Downed: I'm down. I need help. | I'm down, over here.
        Helping: Hold on, I've got you. | Not tonight, friend. Get up.
        Revived: I'm back in the fight. | Thank you. I needed that. | I owe you one for that.
        LoudModeStart: Here we go. | Put your masks on. | The door is closed. Nobody leaves.
        PlaceDrill: The drill is running. | The drill is working. Hold the door.
        DrillJammed: The drill has stopped. | The drill is jammed. Somebody hit it.
        Loot: Look at all this money. | That goes in the bag.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | Bullets here. Help yourselves.
        PlateSatchel: New armor over here. | Armor for everybody.
        FragGrenade: Throwing a grenade. | Grenade. Heads down.
        ConcussionGrenade: Flash grenade. | Close your eyes.
        CobbleKnife: One knife, one man. | This will be quiet.
        ListeningPin: Now we can hear them coming.
        TripCharge: Watch your feet on the stairs.
        HoldFast: Nobody gets past me. | I can stand here all night.
        GetDown: Get down on the floor. | Everybody get down. | Sit down, and nobody gets hurt.
        """,
        """
        Spotted: Guard, over there. | One guard. Nobody move.
        Reloading: I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is running. Stay close.
        DrillJammed: The drill has stopped.
        Loot: That goes in the bag. | Quietly now. Take all of it.
        GetDown: Down on the floor. Not a word. | Get down, and stay quiet.
        """
    );

    /// <summary>A dancer, whom guards remember as a draught.</summary>
    public static readonly Script Benvar = new(
        """
        Spotted: We have company, over there. | Guard, over there. | Somebody is watching us.
        Reloading: I need to reload. | One moment, I'm reloading. | Keep them dancing, I'm reloading.
        OutOfAmmunition: I have no bullets left. | My gun is empty.
        Downed: I'm down. Somebody help me. | I'm down, over here.
        Helping: Hold on, I've got you. | Give me your hand.
        Revived: Thank you, darling. | I'm back in the fight. | That was not in the plan.
        LoudModeStart: Well, so much for quiet. | Put your masks on. | Here we go.
        PlaceDrill: The drill is running. | The drill is working. What a noise.
        DrillJammed: The drill has stopped. | The drill is jammed again.
        Loot: All of this, just for us. | Now that is beautiful.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | I brought you some bullets.
        PlateSatchel: New armor over here. | Armor, in your size.
        FragGrenade: Throwing a grenade. | Grenade. Mind your heads.
        ConcussionGrenade: Flash grenade. | Don't look at the light.
        CobbleKnife: He will not feel a thing. | One step, one knife.
        ListeningPin: The wall is listening for us.
        TripCharge: Don't dance on the stairs.
        SoftSoles: They will not hear a thing. | Now you see me. Now you don't.
        GetDown: Get down on the floor. | Everybody get down. | On the floor, please. Thank you.
        """,
        """
        Spotted: Guard, over there. | Wait. Somebody is coming.
        Reloading: One moment, I need to reload.
        Helping: Give me your hand.
        PlaceDrill: The drill is running. So much for quiet.
        DrillJammed: The drill has stopped.
        Loot: All of this, just for us. | Softly. Take everything.
        SoftSoles: They will not hear a thing.
        GetDown: On the floor, please. Quietly. | Get down. Not a sound.
        """
    );

    /// <summary>A cook for two hundred, with whom nobody stays down.</summary>
    public static readonly Script Pemmer = new(
        """
        Spotted: There is a guard over there. | Guard, over there. | We have another guest.
        Reloading: I need to reload. | One minute, I'm reloading. | Watch the door, I'm reloading.
        OutOfAmmunition: I have no ammunition left. | We are out of bullets back here.
        Downed: I'm down. I need help. | I'm down, over here.
        Helping: Hold on, I've got you. | Nobody stays down in my kitchen.
        Revived: I'm back in the fight. | Thank you. Back to work. | Thank you. Who is watching the drill?
        LoudModeStart: Here we go. | Put your masks on. | The kitchen is open.
        PlaceDrill: The drill is running. | The drill is on. Give it time.
        DrillJammed: The drill has stopped. | The drill is jammed. I smell smoke.
        Loot: Take it while it is hot. | There is enough here for everybody.
        DoctorBag: First aid over here. | Come here and sit down a minute.
        AmmoBag: Ammunition here. | Bullets are served.
        PlateSatchel: New armor over here. | Fresh plates for everybody.
        FragGrenade: Throwing a grenade. | Grenade. Mind your heads.
        ConcussionGrenade: Flash grenade. | Look away, everybody.
        CobbleKnife: I was always good with knives. | This will be quick.
        ListeningPin: That will tell us who is coming.
        TripCharge: Nobody use the stairs.
        FieldKitchen: Come and eat, everybody. | Something warm, over here.
        GetDown: Get down on the floor. | Everybody get down. | Hands off the table. Get down.
        """,
        """
        Spotted: Guard, over there. | Quiet. We have another guest.
        Reloading: One minute, I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is on. Give it time.
        DrillJammed: The drill has stopped.
        Loot: There is enough here for everybody. | Slowly. Don't drop anything.
        FieldKitchen: Something warm, over here.
        GetDown: Get down, and stay quiet. | Down on the floor. Not a word.
        """
    );

    /// <summary>A maker of clocks that shoot.</summary>
    public static readonly Script Ithel = new(
        """
        Spotted: Guard, over there. | I count one guard. | Somebody is coming, over there.
        Reloading: I need to reload. | Five seconds, I'm reloading. | Cover me, I'm reloading.
        OutOfAmmunition: I'm out of bullets. | Empty. Every last one.
        Downed: I'm down. I need help. | I'm down, over here.
        Helping: Hold on, I've got you. | Hold still. I can fix that.
        Revived: I'm back in the fight. | Still ticking. Thank you. | Thank you. Where is my gun?
        LoudModeStart: Here we go. | Time is up. | Put your masks on.
        PlaceDrill: The drill is running. | The drill is working like a clock.
        DrillJammed: The drill has stopped. | The drill is jammed. I told you so.
        Loot: Now that is good work. | Into the bag with it.
        DoctorBag: First aid over here. | Spare parts for people, over here.
        AmmoBag: Ammunition here. | Bullets here. Count them.
        PlateSatchel: New armor over here. | Good steel, over here.
        FragGrenade: Throwing a grenade. | Grenade. Three seconds.
        ConcussionGrenade: Flash grenade. | Cover your eyes.
        CobbleKnife: A simple tool. | No noise, no trouble.
        ListeningPin: It hears better than you do.
        TripCharge: Don't touch the wire.
        DoorWarden: My little gun will watch that door. | That door is taken care of.
        GetDown: Get down on the floor. | Everybody get down. | Get down. I will not say it again.
        """,
        """
        Spotted: Guard, over there. | Wait. I count one guard.
        Reloading: Five seconds. I need to reload.
        Helping: Hold still. I can fix that.
        PlaceDrill: The drill is running. Now we wait.
        DrillJammed: The drill has stopped.
        Loot: Into the bag with it. | Carefully. That is good work.
        DoorWarden: That door is taken care of.
        GetDown: Get down, and stay quiet. | Down. Hands where I can see them.
        """
    );

    /// <summary>A ship's gunner, long ashore.</summary>
    public static readonly Script Oskel = new(
        """
        Spotted: Guard, over there. | Enemy in sight, over there.
        Reloading: I need to reload. | Loading. Keep firing.
        OutOfAmmunition: I'm out of bullets. | The magazine is dry.
        Downed: I'm down. I need help. | Man down. That would be me.
        Helping: Hold on, I've got you. | On your feet, sailor.
        Revived: I'm back in the fight. | Thank you. I have had worse at sea.
        LoudModeStart: Here we go. | Put your masks on. | All hands. Here we go.
        PlaceDrill: The drill is running. | The drill is working. Like an old engine.
        DrillJammed: The drill has stopped. | The drill is jammed. Give it a kick.
        Loot: Look at all this money. | Better than any harbor pay.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | Bullets for all hands.
        PlateSatchel: New armor over here. | Armor for all hands.
        FragGrenade: Throwing a grenade. | Grenade. Fire in the hole.
        ConcussionGrenade: Flash grenade. | Cover your eyes.
        CobbleKnife: Quiet as deep water. | One knife, one man.
        ListeningPin: Now we can hear them coming.
        TripCharge: I left a mine on the stairs.
        HardRounds: Their armor will not help them. | This one goes through steel.
        GetDown: Get down on the floor. | Everybody get down.
        """,
        """
        Spotted: Guard, over there. | Easy. Guard ahead.
        Reloading: I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is running. Stay close.
        DrillJammed: The drill has stopped.
        Loot: Load it up, quietly.
        GetDown: Get down, and stay quiet.
        """
    );

    /// <summary>He repairs radios, and the opposite.</summary>
    public static readonly Script Ludrik = new(
        """
        Spotted: Guard, over there. | I think somebody is coming, over there.
        Reloading: I need to reload. | Wait, wait, I'm reloading.
        OutOfAmmunition: I'm out of bullets. | No bullets. None at all.
        Downed: I'm down. I need help. | I'm down. This is not good.
        Helping: Hold on, I've got you. | Don't move. I have done this before.
        Revived: I'm back in the fight. | Thank you. Really, thank you.
        LoudModeStart: Here we go. | Put your masks on. | I knew it. Here we go.
        PlaceDrill: The drill is running. | The drill is working. I think.
        DrillJammed: The drill has stopped. | The drill is jammed. It was not me.
        Loot: Is all of this real? | Take it before somebody comes.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | I found some more bullets.
        PlateSatchel: New armor over here. | Put this on. You will need it.
        FragGrenade: Throwing a grenade. | Grenade. Get away from it.
        ConcussionGrenade: Flash grenade. | Don't look at it.
        CobbleKnife: Sorry about this. | I hate this part.
        ListeningPin: It picks up everything.
        TripCharge: Please don't step on that.
        DeadAir: Their radios are dead. | Nobody is calling anybody now.
        GetDown: Get down on the floor. | Everybody get down. Please.
        """,
        """
        Spotted: Guard, over there. | Don't breathe. Somebody is coming.
        Reloading: Wait, I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is running. It is so loud.
        DrillJammed: The drill has stopped.
        Loot: Take it before somebody comes.
        DeadAir: Their radios are dead.
        GetDown: Get down, and stay quiet. Please.
        """
    );

    /// <summary>She conducted an orchestra until the money ran out.</summary>
    public static readonly Script Sarrow = new(
        """
        Spotted: Guard, over there. | We have an audience, over there.
        Reloading: I need to reload. | Two bars, I'm reloading.
        OutOfAmmunition: I have no bullets left. | Silence. My gun is empty.
        Downed: I'm down. I need help. | I'm down. Carry on without me.
        Helping: Hold on, I've got you. | Up. From the beginning.
        Revived: I'm back in the fight. | Thank you. Where were we?
        LoudModeStart: Here we go. | Put your masks on. | And now, as loud as you can.
        PlaceDrill: The drill is running. | The drill is working. It has no rhythm.
        DrillJammed: The drill has stopped. | The drill is jammed. Who stopped playing?
        Loot: This pays for a new orchestra. | All of it. Slowly, and together.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | Bullets for the whole section.
        PlateSatchel: New armor over here. | Dress well. New armor.
        FragGrenade: Throwing a grenade. | Grenade. On three.
        ConcussionGrenade: Flash grenade. | Close your eyes and listen.
        CobbleKnife: Very softly. | One note.
        ListeningPin: It has a better ear than you.
        TripCharge: Nobody walks on the stairs.
        RallyFlag: Stay with me, and keep time. | All together now.
        GetDown: Get down on the floor. | Everybody get down. And silence.
        """,
        """
        Spotted: Guard, over there. | Hush. We have an audience.
        Reloading: Two bars. I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is running. Softly now.
        DrillJammed: The drill has stopped.
        Loot: All of it. Slowly, and together.
        RallyFlag: Stay with me, and keep time.
        GetDown: Get down. And silence, please.
        """
    );

    /// <summary>A surveyor by day, who knows who is behind the wall.</summary>
    public static readonly Script Quenby = new(
        """
        Spotted: Guard, over there. | Guard, about ten meters out.
        Reloading: I need to reload. | Give me three seconds, I'm reloading.
        OutOfAmmunition: I'm out of bullets. | I counted wrong. No more bullets.
        Downed: I'm down. I need help. | I'm down, on the floor plan.
        Helping: Hold on, I've got you. | Straight up. There you go.
        Revived: I'm back in the fight. | Thank you. That wall was not on the plan.
        LoudModeStart: Here we go. | Put your masks on. | So, plan number two.
        PlaceDrill: The drill is running. | The drill is working. Right on the line.
        DrillJammed: The drill has stopped. | The drill is jammed. Wrong angle.
        Loot: I measured this room for money. | That will fit in the bag.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | Bullets, right where I'm standing.
        PlateSatchel: New armor over here. | Armor. One size fits all.
        FragGrenade: Throwing a grenade. | Grenade. Mind the distance.
        ConcussionGrenade: Flash grenade. | Turn away from the light.
        CobbleKnife: Straight line. Short line. | Four meters. Easy.
        ListeningPin: This wall has ears now.
        TripCharge: There is a mine on the stairs.
        ListeningPost: I can see them through the wall. | Now I know where they are.
        GetDown: Get down on the floor. | Everybody get down. Flat on the floor.
        """,
        """
        Spotted: Guard, over there. | Wait. Guard behind that wall.
        Reloading: Three seconds. I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is running. Right on the line.
        DrillJammed: The drill has stopped.
        Loot: That will fit in the bag.
        ListeningPost: Now I know where they are.
        GetDown: Get down, and stay quiet.
        """
    );
}
