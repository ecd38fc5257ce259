namespace Trovanites.Game;

/// A product with the store's price and words.
public sealed record IAPProduct(string m_id, string m_name, string m_description, string m_formattedPrice,
    double m_currencyAmount, string m_currencyCode, IntroductoryInfo? m_introductoryInfo);

/// The first price of a subscription.
public sealed record IntroductoryInfo(double m_price, string m_currencyCode, string m_formattedPrice);
