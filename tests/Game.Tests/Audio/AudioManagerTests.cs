/*
 * Drives the audio manager with four sounds of its own inside a simulated game and checks what is
 * heard. With the game already in place, the constructor creates the manager, loads the settings
 * and steps one frame; a test then plays sounds, lets game time run and looks at the sources.
 * Heard is the common probe: it finds playing sources by the start of their object's name, so the
 * tests rest on how the manager names them. Mixer volumes, preferences and log lines show the
 * rest.
 */
namespace Trovanites.Game.Tests;

public sealed class AudioManagerTests : IDisposable
{
    const AudioItem Shot = AudioItem.SFX_DOG_NORMAL, Hit = AudioItem.SFX_DOG_IMPACT_LIGHT, Late = AudioItem.SFX_DOG_ORB1, Loop = AudioItem.SFX_MONKEY_ULTIMATE_LOOP;

    static readonly AudioManagerSettings Sounds = new()
    {
        AudioItemSettings =
        [
            new(Shot, AudioChannel.BATTLE_LEFT) { InstanceCountLimit = 2 }, new(Hit, AudioChannel.BATTLE_RIGHT),
            new(Late, AudioChannel.BATTLE_RIGHT) { Delay = 0.5f }, new(Loop, AudioChannel.BATTLE_CENTER) { Loop = true },
        ],
    };

    readonly TestGame game = new();
    readonly AudioManager audio;

    public AudioManagerTests()
    {
        AudioManager.createInstance();
        audio = AudioManager.Instance;
        audio.LoadAudioSettings(Sounds);
        game.Step();
    }

    public void Dispose() => game.Dispose();

    List<AudioSource> Sources => audio.All<AudioSource>();

    /// <summary>
    /// A muted source still counts, since just IsPlaying and the name are asked. The test of muting
    /// therefore checks Mute itself.
    /// </summary>
    AudioSource[] Heard(string name) => [.. Sources.Where(s => s.IsPlaying && s.GameObject.Name.StartsWith(name))];

    /// Twins that strike together are one, and take one place.
    [Fact]
    public void At_most_so_many_of_a_limited_sound_are_heard()
    {
        for (int i = 0; i < 3; i++) audio.PlayAudio(Shot);
        Assert.Single(Heard("Instance Limited"));
        for (int i = 0; i < 2; i++)
        {
            // One frame more than SameMoment keeps the next Shot from being a twin. Three plays
            // then stand apart in time, yet the limit of 2 leaves two heard.
            game.Run(AudioManager.SameMoment + TestGame.Frame);
            audio.PlayAudio(Shot);
        }
        var heard = Heard("Instance Limited");
        Assert.Equal(2, heard.Length);
        Assert.All(heard, s => Assert.Equal(-0.4f, s.Pan));
        // Two seconds outlast the clip, so its places are free again for the next Shot.
        game.Run(2);
        Assert.Empty(Heard("Instance Limited"));
        audio.PlayAudio(Shot);
        Assert.Single(Heard("Instance Limited"));
    }

    [Fact]
    public void Unlimited_sounds_share_their_channel_and_loops_have_their_own()
    {
        audio.PlayAudio(Hit);
        audio.PlayAudio(Loop);
        Assert.Single(Heard("BATTLE_RIGHT"));
        audio.StopAudio(Hit);
        Assert.Empty(Heard("BATTLE_RIGHT"));
        game.Run(10);
        Assert.Single(Heard($"BATTLE_CENTER - {Loop}"));
        audio.UnloadAudioSettings(Sounds);
        game.Step();
        Assert.Empty(Heard("BATTLE_CENTER"));
        audio.PlayAudio(Hit);
        Assert.Contains(game.Warnings, w => w.EndsWith($"Settings not found for Audio Item : {Hit}"));
    }

    /// <summary>
    /// The delay is 0.5 s: nothing may sound after 0.4 s, and after 0.6 s it must.
    /// </summary>
    [Fact]
    public void A_delayed_sound_waits_in_game_time()
    {
        audio.PlayAudio(Late);
        game.Run(0.4);
        Assert.Empty(Heard("BATTLE_RIGHT"));
        game.Run(0.2);
        Assert.Single(Heard("BATTLE_RIGHT"));
    }

    [Fact]
    public void Switched_off_sounds_stay_off_in_the_next_game()
    {
        var own = audio.CreateNewAudioSource(Hit, assignClip: true)!;
        audio.ToggleChannelTypeEnabled(AudioManager.ChannelType.SFX);
        audio.PlayAudio(Shot);
        Assert.True(own.Mute);
        Assert.All(Heard("Instance Limited"), s => Assert.True(s.Mute));
        Assert.All(Heard("BGM"), s => Assert.False(s.Mute));
        // The default of 1 would come back if nothing had been stored, so 0 proves that the switch
        // reached the preferences.
        Assert.Equal(0, Preferences.GetInt("SoundSet", 1));
        audio.SetChannelTypeEnabled(AudioManager.ChannelType.SFX, true);
        Assert.False(own.Mute);
    }

    [Fact]
    public void Limbo_has_its_own_music()
    {
        // Both tracks play from the start, and the mixer decides which one is heard.
        Assert.Equal(2, Heard("BGM").Length);
        float Volume(string group) => Mixer.Group(group).Volume;
        Assert.Equal((1f, 0f), (Volume("music/main"), Volume("music/limbo")));
        audio.TransitionToSnapshot(AudioSnapshot.LIMBO);
        game.Run(0.7);
        Assert.Equal((0f, 1f), (Volume("music/main"), Volume("music/limbo")));
        audio.TransitionToSnapshot(AudioSnapshot.ULTIMATE);
        game.Run(0.3);
        // The parent is down to 0.3 while its child still reads 1: Volume gives a group's own
        // value, not the product along the path.
        Assert.Equal((0.3f, 1f), (Volume("music"), Volume("music/limbo")));
        audio.TransitionToSnapshot(AudioSnapshot.UI, 0);
        audio.TransitionToSnapshot(AudioSnapshot.MAINGAME);
        game.Run(0.7);
        Assert.Equal((1f, 0f, 0.5f), (Volume("music/main"), Volume("music/limbo"), Volume("battle")));
    }

    [Fact]
    public void What_sounds_alone_waits_for_its_end()
    {
        int played = 0;
        audio.isLogging = true;
        Log.OnLine += (_, line, _) => { if (line.Contains("SFX_ULTIMATE_READY")) played++; };
        // Attempts fall at 0, 0.5, 1 and 1.5 s, and the fifth at 2 s. One play after four and two
        // after five mean that the clip lasts beyond 1.5 s and is over by 2 s.
        for (int i = 0; i < 4; i++)
        {
            audio.PlaySound("SFX_ULTIMATE_READY", AudioChannel.BATTLE_CENTER, isAlone: true);
            game.Run(0.5);
        }
        Assert.Equal(1, played);
        audio.PlaySound("SFX_ULTIMATE_READY", AudioChannel.BATTLE_CENTER, isAlone: true);
        Assert.Equal(2, played);
    }
}
