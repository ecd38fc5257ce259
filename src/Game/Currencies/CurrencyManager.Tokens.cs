/*
 * Flies pooled fate tokens over the screen in two ways. The explosion scatters them, gathers them
 * in the middle and sends them on to the Perk menu button, and is only a show. The slot machine's
 * drop flies them to a counter and pays for each on landing. Both borrow through TakeToken and
 * give back through ReturnToken, each with its own pool, which must be the same at both ends.
 */
namespace Trovanites.Game;

partial class CurrencyManager
{
    const float TokenSize = 0.25f, GatheredTokenSize = 0.7f;

    /// The jester's tokens gather in the middle and fly on to the charms, under any window that opens meanwhile. They only show: the caller credits them.
    public void CreateFateTokenExplosion(int totalAmount, int maxTokenToDrop, Vector3 spawnPosition, Area to, bool unscaledTime)
    {
        // A total of 50 with a limit of 10 shows 10 tokens; zero shows none.
        for (int i = 0; i < Math.Min(totalAmount, maxTokenToDrop); i++)
        {
            var token = TakeToken(fateTokenUIPool, spawnPosition, TokenSize * IconPicture, EffectRandom.Range(0f, 360f));
            // Counted from the token's arrival in the middle: the first rests there for a second,
            // each later one a SequenceStep longer, so they leave in single file.
            float wait = SequenceStep * i + 1;
            token.MoveTo(to.Random, 0.2f).Ease(Ease.OutExpo)
                .Unscaled(unscaledTime).OnComplete(() => GatherToken(token, wait, unscaledTime));
        }
    }

    Transform TakeToken(GameObjectPool<ItemDropInGame> pool, Vector3 place, float size, float turn)
    {
        // A pooled token keeps the state of its last flight, hence place, size and turn are all
        // set anew.
        var token = pool.GetObject();
        token.ShadowSetActive(false);
        token.GameObject.SetActive(true);
        (token.Transform.Position, token.Transform.LocalScale, token.Transform.LocalEuler) = (place, new(size), new(0, 0, turn));
        return token.Transform;
    }

    void ReturnToken(Transform token, GameObjectPool<ItemDropInGame> pool)
    {
        // Tweens left on the token would go on moving it after the pool has lent it out again.
        Tweens.Kill(token);
        token.GameObject.SetActive(false);
        pool.ReturnObject(token.GameObject.Get<ItemDropInGame>()!);
    }

    void GatherToken(Transform token, float wait, bool unscaledTime)
    {
        token.LocalRotateTo(0, LandTime).Delay(0.5f);
        token.ScaleTo(GatheredTokenSize, LandTime).Delay(0.5f);
        token.MoveTo(Vector3.Zero with { Z = token.Position.Z }, LandTime).Delay(0.5f).Unscaled(unscaledTime).OnComplete(() =>
        {
            AudioManager.Instance.PlayAudio(AudioItem.UI_TOKEN_GAIN);
            EffectManager.Instance.CreateGlowEffect(Vector3.Zero);
            var button = UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Perk];
            token.ScaleTo(TokenSize * IconPicture, LandTime).Delay(wait);
            token.MoveTo(button.Transform.Position with { Z = token.Position.Z }, LandTime).Delay(wait).Unscaled(unscaledTime).OnComplete(() =>
            {
                ReturnToken(token, fateTokenUIPool);
                button.BounceIcon();
            });
        });
    }

    /// Bought ones drop into the machine's counter and are credited one by one.
    public void CreateSlotMachineFateTokenDrop(int amount, bool unscaledTime, Text tokenText)
    {
        for (int i = 0; i < amount; i++)
        {
            // Promised before the flight, one token at a time: an amount of 5 makes five promises
            // of 1, each paid by its own landing.
            var pay = Pending.Promise(static () => PlayerManager.Instance.AddFateToken(1), static saved => saved.token++);
            var token = TakeToken(fateTokenPool, Vector3.Zero, 1, 0);
            token.ScaleTo(0, LandTime).Delay(SequenceStep * i);
            token.MoveTo(tokenText.Transform.Position, LandTime).Delay(SequenceStep * i).Unscaled(unscaledTime).OnComplete(() =>
            {
                ReturnToken(token, fateTokenPool);
                // The counter may be gone by the time a token lands. Only the bounce is skipped
                // then; the payment still follows.
                if (tokenText.Exists()) tokenText.Transform.Bounce();
                pay();
            });
        }
    }
}
