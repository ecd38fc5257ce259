/*
 * Mirrors one monster on a card: picture, health and, for a boss, the time left. AssignEnemy
 * subscribes to the monster's events and shows the card; Leave unsubscribes and hides it, and is
 * also called on death and destruction. Health and attacks arrive as events, while the timer is
 * read in each update. Two switches act apart: the object is active while a monster is assigned,
 * and SetActive scales the card between nothing and full size.
 */
namespace Trovanites.Game;

/// A monster's card, which stands for the battle while the menu is open.
public sealed partial class EnemyUIView : Component
{
    const float Nudge = 20, NudgeTime = 0.2f, PopTime = 0.2f, MaskSize = 0.6f;

    ProgressBar healthBar = null!;
    ProgressBar? bossTimerBar;
    GameObject? timerObject;
    Image enemyImage = null!;
    Text healthText = null!;
    Monster? enemy;
    /// As last asked for by `SetActive`, also while all cards are away.
    bool isActive;

    public Monster? Enemy => enemy;

    public void AssignEnemy(Monster monster)
    {
        // Lets go of the former monster first, or its events would still change this card.
        Leave();
        enemy = monster;
        enemy.OnHealthUpdated += Enemy_OnHealthUpdated;
        enemy.OnDeath += Enemy_OnDeath;
        enemy.OnAutoAttackTriggered += Enemy_OnAutoAttackTriggered;
        UpdateMonsterImage();
        UpdateHealthBar();
        // Golden and Mask monsters show no timer, even on a boss's card.
        timerObject?.SetActive(enemy.Type is not (MonsterType.Golden or MonsterType.Mask));
        bossTimerBar?.Value = 1;
        GameObject.SetActive(true);
    }

    /// The monster has left the wave, or another takes its place.
    public void Leave()
    {
        GameObject.SetActive(false);
        if (enemy == null) return;
        enemy.OnHealthUpdated -= Enemy_OnHealthUpdated;
        enemy.OnDeath -= Enemy_OnDeath;
        enemy.OnAutoAttackTriggered -= Enemy_OnAutoAttackTriggered;
        enemy = null;
    }

    protected override void OnDestroyed() => Leave();

    void Enemy_OnHealthUpdated(Character self) => UpdateHealthBar();

    /// The battle itself is dark behind the cards: the mask breaks among them.
    void Enemy_OnDeath(Character self)
    {
        // The effect needs the monster and a card still in view, so it has to come before Leave,
        // which clears the one and hides the other.
        if (isActive && GameObject.ActiveInHierarchy && EffectManager.Instance.CreateMonsterMaskBreakEffect(enemy, enemyImage.Transform.Position) is { } broken)
        {
            broken.Transform.LocalScale *= MaskSize;
            // Hung beside the card, not under it, since Leave switches the card off at once and
            // would hide its children.
            broken.Transform.SetParent(Transform.Parent);
        }
        Leave();
    }

    void Enemy_OnAutoAttackTriggered(Character self, Character target)
    {
        // Ends a nudge still under way, so that the next one starts from the picture's resting
        // place and quick attacks don't shift it.
        Tweens.Complete(enemyImage.Transform);
        enemyImage.Transform.PunchPosition(new(-Nudge, 0, 0), NudgeTime).Unscaled();
    }

    public void UpdateMonsterImage()
    {
        // A monster without an icon leaves the former picture in place.
        if (enemy?.IconSprite is { } picture) enemyImage.Sprite = picture;
    }

    public void UpdateHealthBar()
    {
        if (enemy == null) return;
        healthBar.Value = enemy.CurrentHealthPercentage;
        healthText.Value = NumberUtils.ToWholeDisplayString(enemy.CurrentHealth);
    }

    protected override void OnUpdate()
    {
        // The bar runs empty: at a timer percentage of 0.25 it stands at 0.75.
        if (enemy?.Timer is { } timer) bossTimerBar?.Value = 1 - timer.TimerPercentage;
    }

    public void SetActive(bool isActive, bool isAnimated = false)
    {
        this.isActive = isActive;
        // Stops a scaling still under way, which would otherwise go on against the new size.
        Tweens.Kill(Transform);
        if (isAnimated) Transform.ScaleTo(isActive ? 1 : 0, PopTime).Ease(isActive ? Ease.OutBack : Ease.InBack).Unscaled();
        else Transform.LocalScale = new(isActive ? 1 : 0);
    }
}
