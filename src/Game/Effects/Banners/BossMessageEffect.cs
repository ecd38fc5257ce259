/*
 * Plays the boss announcement on tweens that carry this object as their id, so a replay or
 * StopEffect can end them together. PlayEffect resets the parts, subscribes to the next wave and
 * starts two timelines, one for the particles and the whole object, one for the words. ShowBoss
 * adds picture and name when the wave spawns.
 */
namespace Trovanites.Game;

/// Announces the fight against a boss: his word springs up and sends out two ripples.
public sealed partial class BossMessageEffect : VisualEffect
{
    const float JoinTime = 0.1f;
    static readonly Vector3 Rippled = new(1.3f, 1.15f, 1);

    ParticleSystem fightBossEffect = null!;
    GameObject bossTextObject = null!;
    Image bossRippleImage = null!, bossPicture = null!;
    Text bossTextImage = null!, bossNameText = null!;
    Transform word = null!;

    /// <summary>
    /// False again after 1.4 seconds, when the words are switched off, though the object itself
    /// stays active until 3.
    /// </summary>
    public bool IsSeen => bossTextObject.ActiveInHierarchy;

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayEffect(onCompleteHandler, onTriggerHandler);
        // Must come before the objects are switched on, since the old run's timelines end by
        // switching them off.
        Tweens.Complete(this);
        GameObject.SetActive(true);
        var words = bossTextObject.Transform;
        words.LocalScale = Vector3.Zero;
        bossTextObject.SetActive(true);
        fightBossEffect.GameObject.SetActive(false);
        bossRippleImage.GameObject.SetActive(false);
        ResetRipple();
        AwaitBoss();
        Tweens.Sequence().Id(this).CallAt(0.3f, () => fightBossEffect.GameObject.SetActive(true)).CallAt(1, () => fightBossEffect.Stop()).CallAt(3, () => GameObject.SetActive(false));
        // The words grow until 0.2, two ripples of 0.5 each last until 1.2, and the words are gone
        // at 1.4. Changing the ripple's length or loops means moving the 1.2 as well.
        Tweens.Sequence().Id(this).Append(words.ScaleTo(1, 0.2f).Ease(Ease.OutCubic)).CallAt(0.2f, Ripple).CallAt(1.2f, () => bossRippleImage.GameObject.SetActive(false))
            .Insert(1.2f, words.ScaleTo(0, 0.2f).Ease(Ease.InCubic)).OnComplete(() => bossTextObject.SetActive(false));
    }

    /// He is left, perhaps before he stands.
    public override void StopEffect()
    {
        Tweens.Kill(this);
        fightBossEffect.Stop();
        // Shrinks from whatever size the words have now; the rest of the second lets the particles
        // fade.
        Tweens.Sequence().Id(this).Append(bossTextObject.Transform.ScaleTo(0, 0.2f).Ease(Ease.InCubic)).CallAt(1, () => GameObject.SetActive(false));
    }

    /// The word stands alone until he does. Then his picture and his name join it.
    void AwaitBoss()
    {
        word.LocalPosition = bossPicture.Transform.LocalScale = Vector3.Zero;
        bossNameText.Value = "";
        // Removing first keeps a replay from subscribing twice; removing a handler that isn't
        // there does nothing.
        MonstersManager.Instance.OnWaveSpawned -= ShowBoss;
        MonstersManager.Instance.OnWaveSpawned += ShowBoss;
    }

    void ShowBoss()
    {
        // Only the first wave after the announcement counts.
        MonstersManager.Instance.OnWaveSpawned -= ShowBoss;
        // A charm or a prestige may have sent him away.
        if (MonstersManager.Instance.Boss is not { } boss) return;
        bossPicture.Sprite = boss.IconSprite;
        bossNameText.Value = boss.BossName;
        bossPicture.Transform.ScaleTo(1, JoinTime).Id(this);
        word.LocalMoveTo(BesidePicture, JoinTime).Id(this);
    }

    protected override void OnDestroyed()
    {
        MonstersManager.Living?.OnWaveSpawned -= ShowBoss;
    }

    void ResetRipple()
    {
        bossRippleImage.Transform.LocalScale = Vector3.One;
        bossRippleImage.SetAlpha(1);
        bossTextImage.SetAlpha(1);
    }

    void Ripple()
    {
        // The last ripple left the cloth enlarged and transparent and the flash at half strength.
        ResetRipple();
        bossRippleImage.GameObject.SetActive(true);
        Tweens.Sequence().Append(bossRippleImage.Transform.ScaleTo(Rippled, 0.5f)).Join(bossRippleImage.FadeTo(0, 0.5f)).Join(bossTextImage.FadeTo(0.5f, 0.5f)).Loops(2).Id(this);
    }
}
